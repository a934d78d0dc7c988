/*
 * Sends a blow to whatever can take it, chosen by the target's tag: an enemy's manager, the
 * listeners of a signal, or a barrel. DoDamage first notes the blow under the object's id and
 * announces the weapon's use, so both happen even if nothing takes it. GetLastDamageFor reads
 * those notes later. The weapon is whatever lies in the first belt cell at the moment of the call.
 */
#include "game/actions/weapons/DamageManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/world/objects/BarrelExploding.h"

#include <algorithm>

namespace actions {

DamageManager::DamageManager(DamageManagerNeeds needs) : DamageManagerNeeds(needs) {
    // Keeps the signal's last state for HurtEnemy, which leaves some statistics out while it is
    // set.
    _monsterUnderground.Listen(this, [this](bool on, engine::SceneObject*) { _isMonsterUnderground = on; });
}

bool DamageManager::DoDamage(engine::SceneObject& target, float damage, EDamageSource type, const std::string& source,
                             bool showNumbers) {
    // A blow of zero leaves no trace: it neither replaces the last note nor counts as a use of the
    // weapon.
    if (damage == 0) return false;
    AddDamage(target, damage, type, source);
    _playerUseWeapon.Fire(GetWeaponType(), type == EDamageSource::Environment);
    const std::string& tag = target.Tag();
    if (tag == "Enemy") return HurtEnemy(target, damage, showNumbers);
    if (tag == "IndependentEnemy") {
        // Name and health are read before the signal, because its listeners may change the target.
        const std::string name = target.Name();
        const engine::Ref<creatures::IEnemyHealth> body = target.Get<creatures::IEnemyHealth>();
        const float before = body ? body->Health() : 0;
        _playerDoesDamage.Fire(&target, damage);
        // Health that goes from 50 to 45 shows a number, and 50 that stays 50 shows none. A target
        // without health to compare counts as hurt, and the blow counts as taken in each case.
        const bool isHurt = !body || body->Health() < before;  // a gate only laughs at his fists
        if (showNumbers && isHurt) _statisticsAdd.Fire("show.damage." + name, damage);
        return true;
    }
    // The barrel isn't told the amount: any blow other than zero hits it alike.
    auto* barrel = tag == "BarrelXplode" ? target.GetBelow<world::BarrelExploding>() : nullptr;
    if (barrel) barrel->Hit();
    return barrel != nullptr;
}
bool DamageManager::HurtEnemy(engine::SceneObject& enemy, float damage, bool showNumbers) {
    creatures::IEnemyManager* manager = _enemyFabric.GetManager(enemy);
    if (!manager) return false;
    // With a model below it, an enemy takes at least 1, so a blow of 0.3 becomes 1 here and in the
    // statistics, while the note made earlier keeps 0.3.
    if (enemy.GetBelow<creatures::IEnemyModel>()) damage = std::max(damage, 1.f);
    const std::string uid = manager->GetTruncateUid();  // it may be gone afterwards
    manager->DoDamage(damage);
    // The blow has been dealt and counts as taken, but it enters no statistics.
    if (uid == "Monster" && _isMonsterUnderground) return true;
    _statisticsAdd.Fire("player.damage." + uid, damage);
    if (showNumbers) _statisticsAdd.Fire("show.damage." + uid, damage);
    return true;
}

void DamageManager::AddDamage(engine::SceneObject& target, float damage, EDamageSource type,
                              const std::string& source) {
    // For a weapon the given source is ignored, and the thing in hand is named instead.
    _damages[target.Id()] = {type, type == EDamageSource::Weapon ? GetWeapon() : source, damage};
}
const DamageValue* DamageManager::GetLastDamageFor(int objectId) const {
    const auto found = _damages.find(objectId);
    // The pointer leads into the map, so the next blow to the same object changes what it shows.
    return found == _damages.end() ? nullptr : &found->second;
}

const items::Item* DamageManager::Held() const { return _backpacks.GetBeltStorage().At(0).Thing; }
std::string DamageManager::GetWeapon() const { return Held() ? Held()->Uid.Uid : "hand"; }
WeaponModelType DamageManager::GetWeaponType() const {
    const WeaponModel* model = Held() ? _weaponModels.Get(Held()->Uid.Uid) : nullptr;
    // Bare hands, and things without a weapon model, count as melee.
    return model ? model->Type : WeaponModelType::Melee;
}

}  // namespace actions

SERVICE(actions::DamageManager)
