/*
 * Carries a strike from the request to the damage. Act leads through Hit to Start, which refuses
 * or locks, and Swing sets the hands moving; their callback reaches Land, and HitEnemy aims, rolls
 * the damage and passes it to the damage manager. The timer in _lock spaces the strikes, while
 * _isStriking lets each one land only once. The derived kinds change what happens on landing, and
 * bare hands also begin a strike in their own way.
 */
#include "game/actions/weapons/Weapon.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/effects/FxSpawner.h"
#include "game/actions/gathering/IToolUseService.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/actions/weapons/DamageManager.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"
#include "game/enemies/core/IndependentEnemyPart.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/objects/EnvironmentMobileHitManager.h"

#include <algorithm>

namespace actions {

using items::ThingUse, player::SkillEffectsManager, player::SkillEffectType;

Weapon::Weapon(WeaponNeeds needs) : WeaponNeeds(std::move(needs)), _audioActivity(_armsData, _audioPlayer, _random) {
    // The end of the hands' routine is a second way to Land, for a strike whose own callback
    // didn't come. Weapons with no strike under way return from Land at once.
    _arms.OnRoutineEndFallBack().Listen(this, [this] { OnRoutineEndFallback(); });
}
ThingUse Weapon::Type() const { return ThingUse::Weapon; }

// --- A strike ---

bool Weapon::Act(items::Cell* cell) {
    if (!cell || !cell->Thing) return false;
    _currentCell = cell;
    return Hit(*cell->Thing);
}
bool Weapon::Hit(const items::Item& item) {
    if (!Start(item)) return false;
    Swing(item);
    return true;
}

bool Weapon::Start(const items::Item& item, float attackTimes) {
    // Both are needed: a slow swing can outlast the lock, and the lock can outlast a quick swing.
    if (_lock.Alive() || IsUse()) return false;
    const std::string& uid = item.Uid.Uid;
    const WeaponModel* model = _weaponModels.Get(uid);
    // Nothing has been changed up to here, so a refused strike leaves the state of the last one as
    // it was.
    if (!model) return engine::LogError("[Weapon] Cannot find weapon [" + uid + "]"), false;
    _item = &item;
    _weaponModel = model;
    _timeForAttack = _playerParameters.GetFullTimeAttackSpeed();
    _lock = _later.In(this, _timeForAttack * attackTimes, &Weapon::EndAttack);
    _audioActivity.UpdateAudioData(uid);
    // A Disable meant for an earlier strike must not stop this one.
    _isDisabled = false;
    _isUse = true;
    return true;
}
void Weapon::Swing(const items::Item& item) {
    // If the hands refuse, nothing is left to land, and EndAttack frees the weapon when the lock
    // runs out.
    _isStriking = _arms.Use(item.Uid.Uid, {this, &Weapon::Land}, {this, [this] { _audioActivity.PlayRandomInAudio(); }},
                            _timeForAttack);
}
void Weapon::EndAttack() {
    // When the lock runs out before the landing, the weapon stays in use and Land frees it.
    if (!_isStriking) _isUse = false;
}
void Weapon::Land() {
    // The swing's callback and the fallback can both arrive for one strike; the second finds the
    // flag cleared and does nothing.
    if (!std::exchange(_isStriking, false)) return;
    _isUse = false;
    // If the cell has come to hold another thing since the start, the strike is dropped. Bare
    // hands have no cell and pass.
    const bool isInHand = !_currentCell || _currentCell->Thing == _item;
    _isDisabled || !isInHand ? Disable() : HitEnemy();
}
void Weapon::BreakOff() {
    _isStriking = false;
    // While the lock still runs, the weapon stays in use until its end, so breaking off doesn't
    // bring the next strike sooner.
    if (!_lock.Alive()) EndAttack();
}

void Weapon::HitEnemy(bool isWorn) {
    const Blow blow = GetBlow();
    const Aimed aimed = CheckEnemyHit(blow);
    // The surroundings are checked on each landing, whether or not an enemy was found.
    if (const engine::Camera* eyes = engine::Camera::Main(_physics.GetWorld()))
        _environment.CheckHit(RayOfAim(*eyes), blow.Range, true);
    // Damage is rolled only for an enemy, and a blow that the damage manager doesn't accept counts
    // as a miss.
    if (aimed.Enemy && DoDamage(*aimed.Enemy, GetDamage(blow, aimed.IsHead))) {
        _noiseHappened.Fire(NoiseType::HitMelee);
        if (!isWorn) UseItem();
    } else {
        _audioActivity.PlayMiss();
        Miss();
    }
}

// --- What it meets ---

Weapon::Blow Weapon::GetBlow() const {
    const auto [least, most] = _playerParameters.GetFullDamage();
    return {_weaponModel->Range(),
            least,
            most,
            _playerParameters.GetFullCritChance(),
            _playerParameters.GetFullCritDamage(),
            _weaponModel->Type == WeaponModelType::LongRange};
}

Weapon::Aimed Weapon::CheckEnemyHit(const Blow& blow) {
    constexpr float leaning = 0.25f;
    const engine::Camera* eyes = engine::Camera::Main(_physics.GetWorld());
    if (!eyes) return {};
    const engine::Ray ray = RayOfAim(*eyes);
    // A weapon with a range of 2 finds enemies up to 2.25 m away. Only melee weapons get the
    // search for low targets.
    const engine::Hit hit = (blow.FromAfar ? AimAtEnemy : AimBlow)(_physics, ray, blow.Range + leaning);
    engine::SceneObject* enemy = hit ? EnemyAbove(hit.Object()) : nullptr;
    if (!enemy) return {};
    // A part of this kind knows by itself whether it is the head, so no second ray is needed.
    if (auto* part = hit.Object()->Get<enemies::IndependentEnemyPart>()) {
        _fx.Spawn("MonsterHit", hit.Point);
        _hitPart.Fire(*part);
        return {enemy, part->Part == enemies::EnemyPartType::Head};
    }
    const auto isHead = [](const engine::Hit& each) { return each.Object()->Tag() == "EnemyHead"; };
    // The body may be struck before the head, so everything on the line is searched, up to twice
    // the range.
    return {enemy, std::ranges::any_of(_physics.RayAll(ray, {.Length = 2 * blow.Range}), isHead)};
}

float Weapon::GetDamage(const Blow& blow, bool isHeadShot) {
    float damage = _random.Float(blow.MinDamage, blow.MaxDamage);
    if (isHeadShot) {
        // Only shots from afar gain damage from a head shot, but the difficulty signal hears of it
        // from near as well.
        if (blow.FromAfar)
            damage *= 1.5f * SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::Headshot);
        _adaptiveDifficulty.Fire(creatures::AdaptiveDifficultyTypes::HeadShotBot);
    }
    constexpr float percent = 0.01f;
    // The critical bonus multiplies what the head shot made: 10 from afar, with a skill factor of
    // 1, becomes 15, and 50 percent on top makes 22.5. A chance of 20 grants this about one time
    // in five.
    if (_random.Share() <= static_cast<float>(blow.CritChance) * percent)
        damage *= 1 + static_cast<float>(blow.CritDamage) * percent;
    return damage;
}
bool Weapon::DoDamage(engine::SceneObject& target, float damage) {
    // The source stays empty because the damage manager names the weapon in hand itself.
    if (!_damageManager.DoDamage(target, damage, EDamageSource::Weapon, {}, true)) return false;
    _audioActivity.PlayAttack();
    return true;
}

void Weapon::UseItem() {
    // Bare hands, an emptied cell and a thing already broken take no wear.
    if (!_currentCell || !_currentCell->Thing || _currentCell->IsBroken()) return;
    _currentCell->UseItem(_alertsShow);
    ShowWear();
}
void Weapon::ShowWear() {
    // Needs a cell with a thing in it, which both callers have checked before.
    const items::Cell& cell = *_currentCell;
    _backpacks.GetBeltStorage().Fire();
    if (!cell.IsBroken()) return;
    _analytics.ArtefactBroken(cell.Thing->Uid.Uid, cell.Rare, cell.Stars);
    _arms.DisableCurrentObject();
}
bool Weapon::Cut() {
    // ShowWear follows only if the tool was really used; otherwise the player may get a hint.
    const bool cuts = _currentCell && _currentCell->Thing && _toolUseService.Use(*_currentCell);
    cuts ? ShowWear() : TellWhatLacks();
    return cuts;
}
// The tool for what he looks at, if he has none, or another one in his hand.
void Weapon::TellWhatLacks() {
    // The axe comes first, so a thing that wants both tools asks for the axe when neither is
    // owned.
    for (const ThingUse tool : {ThingUse::Axe, ThingUse::PickAxe}) {
        if (!_crosshair.IsItemContains(tool)) continue;
        // Broken tools don't count, so a player who carries only a broken axe is told that he
        // lacks one.
        const bool hasOne = _backpacks.GetBelt().GetFirstUnbrokenIndex(tool) >= 0 ||
                            _backpacks.GetInventoryWithBags().GetFirstUnbrokenIndex(tool) >= 0;
        if (!hasOne) return _pickUtil.ShowThatToolLacks(tool);
        // If the right tool is already in hand, there is nothing to tell and the loop goes on.
        if (tool != Type()) return _alertsShow.Fire(tool == ThingUse::Axe ? "WantsAnAxe" : "WantsAPickaxe");
    }
    // While an enemy is under the crosshair, the hint to use bare hands is held back.
    const bool isForHands = _crosshair.IsItemContains(ThingUse::None) && !_crosshair.GetEnemyTarget();
    if (isForHands && Type() != ThingUse::None) _alertsShow.Fire("WantsHands");
}

// --- Kinds ---

ThingUse Axe::Type() const { return ThingUse::Axe; }
// Cut runs first, and its result keeps one swing from wearing the axe twice.
void Axe::HitEnemy() { Weapon::HitEnemy(Cut()); }

ThingUse PickAxe::Type() const { return ThingUse::PickAxe; }
void PickAxe::HitEnemy() {
    Cut();
    // Whatever Cut did, a blow that lands on an enemy wears the pickaxe.
    Weapon::HitEnemy(false);
}

// A punch lands when its time is over, in a pause as well, and the next one takes as long again.
ThingUse EmptyHandWeapon::Type() const { return ThingUse::None; }
bool EmptyHandWeapon::Act(items::Cell*) {
    // With an attack time of 0.8 s the fist lands after 0.8 s, and the lock lasts 1.6 s.
    if (!Start(*_items.Get("Hand"), 2)) return false;
    // Swing would set this, but fists don't go through it; without the flag, Land would return at
    // once.
    _isStriking = true;
    _audioActivity.PlayRandomInAudio();
    _arms.ShowEmptyHandAttack();
    _later.In(
        this, _timeForAttack, [this] { Land(); }, engine::Timing::Real);
    return true;
}
void EmptyHandWeapon::HitEnemy() {
    // No cell was set for the fists, so the wear step inside does nothing.
    Weapon::HitEnemy();
    TellWhatLacks();
}

}  // namespace actions

SERVICE(actions::Weapon)
SERVICE(actions::Axe)
SERVICE(actions::PickAxe)
SERVICE(actions::EmptyHandWeapon)
