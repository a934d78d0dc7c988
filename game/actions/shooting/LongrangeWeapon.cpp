/*
 * Carries a shot from the press to the damage. Hit takes the weapon in hand, gets its shooter and
 * starts the swing; HitEnemy follows later in the strike. A bow gets its target callback only in
 * HitEnemy, when the arrow flies, while a firearm passes it to PreShoot and uses HitEnemy to spend
 * the cartridge. Both callbacks end in OnHit, which deals damage or counts a miss.
 */
#include "game/actions/shooting/LongrangeWeapon.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/physics/Layers.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/weapons/IShooter.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/items/storage/Cell.h"
#include "game/player/skills/SkillEffectsManager.h"

namespace actions {

using items::ThingUse;

ThingUse LongrangeWeapon::Type() const { return ThingUse::LongrangeWeapon; }
ThingUse Bow::Type() const { return ThingUse::Bow; }

void LongrangeWeapon::Disable() {
    if (_shooter) _shooter->Disable();
    Weapon::Disable();
}

bool LongrangeWeapon::Hit(const items::Item& item) {
    // The order matters: a weapon in use is not taken in hand again, and Start runs only once it
    // is held.
    if (IsUse() || !_arms.TakeInHand(item.Uid.Uid) || !Start(item)) return false;
    _shooter = _arms.GetShooter();
    // The callback is empty because drawing the bow hits nothing; Shoot gets the real one.
    if (_shooter) _shooter->PreShoot(_weaponModel->Range(), {});
    Swing(item);
    return true;
}
void LongrangeWeapon::HitEnemy() {
    if (!_shooter) return;
    _shooter->Shoot(_weaponModel->Range(), Hitting());
    using player::SkillEffectsManager, player::SkillEffectType;
    // When the NoAmmo skill effect comes up, the shot is free and the item isn't used up.
    if (!SkillEffectsManager::IsSkillEffectInRandomRange(SkillEffectType::NoAmmo, _random)) UseItem();
    _audioActivity.PlayRandomActionAudio();
}
void LongrangeWeapon::OnRoutineEndFallback() {
    if (!_isStriking) return;
    if (_shooter) _shooter->Disable();
    BreakOff();
}

engine::Callback<engine::SceneObject&> LongrangeWeapon::Hitting() {
    // The blow is worked out now and stored in the callback, so an arrow that lands later still
    // strikes with the values of its shot.
    return {this, [this, blow = GetBlow()](engine::SceneObject& hit) { OnHit(hit, blow); }};
}
void LongrangeWeapon::OnHit(engine::SceneObject& hit, const Blow& blow) {
    const std::string& tag = hit.Tag();
    if (tag == "BarrelXplode") {
        // A barrel always takes 1 damage, and the shot still counts as a miss.
        DoDamage(hit, 1);
        return Miss();
    }
    const bool isEnemy = hit.Layer() == engine::Layers::Number("Enemy") || tag == "IndependentEnemy" || tag == "Enemy";
    // DoDamage is called only for enemies, and if it returns false that is a miss too.
    if (!isEnemy || !DoDamage(hit, GetDamage(blow, CheckEnemyHit(blow).IsHead))) Miss();
}

// --- Firearms ---

ThingUse Firearms::Type() const { return ThingUse::Firearms; }
float Firearms::GetWeaponParameters(items::Cell& gun) const {
    const WeaponModel* model = gun.Thing ? _weaponModels.Get(gun.Thing->Uid.Uid) : nullptr;
    // A capacity of 0 means no magazine: Hit then never finds the gun empty, and HitEnemy never
    // asks for a reload.
    gun.MagazineCapacity = model ? model->MagazineCapacity : 0;
    return model ? model->ReloadTime : 0;
}

bool Firearms::Hit(const items::Item& item) {
    // Called for the capacity it writes into the cell, which the next line needs; the returned
    // time isn't used.
    GetWeaponParameters(*_currentCell);
    const bool isEmpty = _currentCell->MagazineCapacity > 0 && _currentCell->Ammo < 1;
    if (isEmpty || IsUse() || !_arms.TakeInHand(item.Uid.Uid) || !Start(item)) return false;
    _shooter = _arms.GetShooter();
    if (_shooter) _shooter->PreShoot(_weaponModel->Range(), Hitting());
    const bool isRifle = engine::Lower(item.Uid.Uid).find("rifle") != std::string::npos;
    _noiseHappened.Fire(isRifle ? NoiseType::ShootRifle : NoiseType::ShootPistol);
    Swing(item);
    return true;
}
void Firearms::HitEnemy() {
    UseItem();
    // Checked after UseItem, which may have changed the cell, because ChangeMagazine reads Thing
    // unchecked.
    if (!_currentCell || !_currentCell->Thing) return;
    _currentCell->RemoveAmmo();
    if (_currentCell->Ammo < 1 && _currentCell->MagazineCapacity > 0) ChangeMagazine(*_currentCell);
}
void Firearms::ChangeMagazine(items::Cell& gun) {
    _audioActivity.UpdateAudioData(gun.Thing->Uid.Uid);
    _audioActivity.PlayReload();
    // With no ammo and a capacity above 0, Hit refuses to shoot until the cell is filled again.
    gun.Ammo = 0;
    gun.NeedToReload = true;
}

}  // namespace actions

SERVICE(actions::Bow)
SERVICE(actions::Firearms)
