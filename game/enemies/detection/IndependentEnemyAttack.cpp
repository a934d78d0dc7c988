#include "game/enemies/detection/IndependentEnemyAttack.h"

#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/core/AttackPoint.h"
#include "game/enemies/core/IIndependentEnemyDefinedTarget.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyWeaponChanger.h"

#include <algorithm>

namespace enemies {

using State = IndependentEnemyState;
using Request = RequestToChangeBanditState;
using actions::WeaponModelType;

void IndependentEnemyAttack::Init(creatures::IEnemyModel& model) {
    _model = &model;
    _definedTarget = Get<IIndependentEnemyDefinedTarget>();
    _weaponChanger = &Object().GetOrAdd<IndependentEnemyWeaponChanger>();
    _weaponChanger->Init(model, *_random);
}
void IndependentEnemyAttack::Listen(engine::Callback<Request> onRequest) {
    _weaponChanger->Listen(onRequest);
    _onChangeState = std::move(onRequest);
}

creatures::IEnemyModel& IndependentEnemyAttack::Model() const {
    if (!_model) _model = Get<creatures::IEnemyModel>();
    return *_model;
}
const creatures::EnemyWeaponEntity& IndependentEnemyAttack::Weapon() const {
    return _weaponChanger ? _weaponChanger->CurrentWeapon() : Model().Model()->GetFirstWeapon();
}
bool IndependentEnemyAttack::IsDead() const {
    const auto* manager = Get<IIndependentEnemyManager>();
    return manager && manager->IsDead();
}

// --- Reach ---

bool IndependentEnemyAttack::IsNearTarget(creatures::IEnemyTarget& target) {
    return IsNearTarget(target, Weapon().AttackRange);
}
bool IndependentEnemyAttack::IsNearTarget(const creatures::IEnemyTarget& target, float range) const {
    const engine::Vector3 way = target.GetPosition() - GetTransform().Position();
    return way.xz().Length() <= range && std::abs(way.y) < range && !IsAnyThingBetween(target);
}

// A rail in front of the player doesn't protect him while his head looks over it.
bool IndependentEnemyAttack::IsAnyThingBetween(const creatures::IEnemyTarget& target) const {
    constexpr engine::Vector3 head{0, 0.6f, 0};
    const bool isPlayer = target.MyType() == creatures::EnemyTargetType::Player;
    return IsBarred(target, target.GetPosition()) && (!isPlayer || IsBarred(target, target.GetPosition() + head));
}

// Whether something stands between the enemy and its target. The player, baits, the colliders that turrets look for, what
// only stops steps, and the two themselves don't count, nor does another enemy who crowds so near that both stand in one
// place.
bool IndependentEnemyAttack::IsBarred(const creatures::IEnemyTarget& target, engine::Vector3 to) const {
    static const engine::Layers solid = engine::Layers::All() - engine::Layers{"ColliderBarier", "Player", "ForEnemy"};
    const auto* point = Object().GetBelow<AttackPoint>();
    const engine::Vector3 from = (point ? point->GetTransform() : GetTransform()).Position();
    const engine::Vector3 way = to - from;
    const auto* aim = dynamic_cast<const engine::Component*>(&target);
    const auto isBelow = [](const engine::SceneObject* object, const engine::SceneObject& top) {
        while (object && object != &top) object = object->Parent();
        return object != nullptr;
    };
    const auto isCrowding = [this](const engine::SceneObject* object) {
        constexpr float near = 0.5f;
        while (object && !engine::Contains(object->Tag(), "Enemy")) object = object->Parent();
        return object && Distance(object->GetTransform().Position(), GetTransform().Position()) < near;
    };
    const auto hits = GetWorld().Get<engine::Physics>().RayAll(
        {from, way.Normalized()}, {.Length = way.Length(), .Mask = solid, .Triggers = false});
    return std::ranges::any_of(hits, [&](const engine::Hit& hit) {
        const engine::SceneObject* object = hit.Object();
        return !isBelow(object, Object()) && !(aim && isBelow(object, aim->Object())) &&
               !object->GetAbove<creatures::BaitEnemyTarget>() && !isCrowding(object);
    });
}

bool IndependentEnemyAttack::CheckAttackAngle(const creatures::IEnemyTarget& target) const {
    constexpr float widest = 40;
    engine::Vector3 way = target.GetPosition() - GetTransform().Position();
    way.y = 0;  // a target's middle lies high over an enemy's feet
    return Angle(GetTransform().Forward(), way) < widest;
}

// --- Blows ---

bool IndependentEnemyAttack::NeedAttack(creatures::IEnemyTarget* target) {
    const double now = GetWorld().GetClock().Game();
    if (!target || !target->IsDamageable() || now < _damageDelay || !IsNearTarget(*target)) return false;
    _damageDelay = now + Weapon().AttackTime;
    return true;
}

float IndependentEnemyAttack::GetDamage(const creatures::IEnemyTarget& target) const {
    constexpr float fast = 3;  // metres a second
    const creatures::EnemyWeaponEntity& weapon = Weapon();
    const float damage = _random->Float(weapon.MinDamage, weapon.MaxDamage);
    const bool isFast = target.GetSpeed() > fast;
    const int roll = _random->Int(0, 100);
    if (weapon.Type == WeaponModelType::Melee) return roll < (isFast ? 35 : 10) ? damage / 3 : damage;
    const float miss = std::min(weapon.MissChance * (isFast ? 1.5f : 1), 90.f);
    return miss > static_cast<float>(roll) ? 0 : damage;
}

bool IndependentEnemyAttack::Attack(creatures::IEnemyTarget& target) {
    const int damage = engine::RoundToInt(GetDamage(target));
    if (Weapon().AnimationPause > 0)
        _blows.push_back({&target, damage, Weapon().AnimationPause});
    else
        DoDamage(target, damage);
    return damage != 0;
}

// A target that has stepped away by then isn't hit.
void IndependentEnemyAttack::Land(const Blow& blow) {
    if (!blow.Target || blow.Target->IsDestroyed() || !IsNearTarget(*blow.Target, Weapon().AttackRange + 1) ||
        !CheckAttackAngle(*blow.Target))
        return;
    if (_weaponChanger && Weapon().Type == WeaponModelType::Melee)
        _weaponChanger->MeleeAttackNow();
    else if (_weaponChanger)
        _weaponChanger->LongRangeAttackNow();
    if (blow.Damage != 0) DoDamage(*blow.Target, blow.Damage);
}
void IndependentEnemyAttack::DoDamage(creatures::IEnemyTarget& target, int damage) const {
    const creatures::EnemyWeaponEntity weapon = Weapon();
    const std::string enemy = Model().Model()->GameOverReason;
    target.DoDamage(damage, enemy, GetTransform().Position(), true);
    const bool lives = target.IsDamageable();
    if (lives && !weapon.Effect.empty() && _random->Float(0, 100) <= weapon.EffectProbability)
        target.DoEffectDamage(weapon.Effect, enemy);
}

// --- Each frame ---

void IndependentEnemyAttack::Update() {
    if (_fightPause->Rests()) return;  // a blow that has begun lands afterwards
    if (IsDead()) return _blows.clear();
    std::vector<Blow> due;
    std::erase_if(_blows, [&](Blow& blow) {
        blow.Pause -= GetWorld().GetClock().Delta();
        if (blow.Pause <= 0) due.push_back(blow);
        return blow.Pause <= 0;
    });
    for (const Blow& blow : due) Land(blow);
    CheckNeedAttack();
}

void IndependentEnemyAttack::CheckNeedAttack() {
    creatures::IEnemyTarget* target = _definedTarget ? _definedTarget->CurrentTarget() : nullptr;
    if (!target || _currentState == State::GetHit || _currentState == State::Retreat ||
        _currentState == State::KnockedDown)
        return;
    if (IsNearTarget(*target)) {
        _alreadySendNeed = false;
        return _onChangeState(Request::NeedToAttackTarget);
    }
    if (_currentState != State::TargetAttack) return;
    const bool again = std::exchange(_alreadySendNeed, true);
    _onChangeState(again ? Request::TargetLost : Request::NeedToMoveTarget);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyAttack)
