#include "game/creatures/components/MeleeAttacker.h"

#include "engine/audio/AudioSource.h"
#include "engine/core/Random.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/targets/IEnemyTarget.h"

#include <cmath>

namespace creatures {

using engine::Vector3;

void AttackerBase::Inject(const FightPause& pause, engine::Physics& physics, engine::Random& random) {
    _pause = &pause, _physics = &physics, _random = &random;
}
void AttackerBase::Initialize(IAlive& alive, IAttackAnimation& animation, const EnemyModel& model, float reaction,
                              bool onIsland) {
    _alive = &alive, _animation = &animation;
    _reaction = reaction, _onIsland = onIsland;
    _name = model.GameOverReason;
    if (!model.WeaponEntities.empty()) _weapon = model.GetFirstWeapon();
}

double AttackerBase::Now() const { return _pause->Now(); }
void AttackerBase::SetEnable(bool enable) {
    if (enable == std::exchange(_isOn, enable) || !enable) return;
    _readyAt = 0;
    _nextCheck = Now() + _reaction;
}
void AttackerBase::SetTarget(IEnemyTarget* target) { _currentTarget = target; }
void AttackerBase::CoolDownRefresh() { _calmUntil = Now() + 1; }
bool AttackerBase::IsAttacking() const {
    const double since = Now() - _startAttack;
    return since > 0 && since < _timeForAttack;
}
bool AttackerBase::IsDelayAfterAttack() const {
    const double since = Now() - _startAttack - _timeForAttack;
    return since > 0 && since < _attackDelay;
}

void AttackerBase::Update() {
    if (!_alive || _isPause || _pause->Rests()) return;
    if (_landsAt && Now() >= *_landsAt) {
        _landsAt.reset();
        if (_alive->Alive()) PlayAttackSound(), DoAttack();
    }
    if (!_isOn || Now() < _nextCheck) return;
    _nextCheck = Now() + _timeCheck;
    if (CanAttack() && !BanAttack()) Begin();
}

bool AttackerBase::CanAttack() const {
    const IEnemyTarget* target = _currentTarget.Get();
    return target && target->IsDamageable() && _weapon && _alive->Alive() && !_landsAt && Now() >= _readyAt &&
           Now() >= _calmUntil && IsInReach(*target);
}
bool AttackerBase::IsInReach(const IEnemyTarget& target) const {
    constexpr float chest = 0.7f, arm = 0.21f;
    const Vector3 from = GetTransform().Position(), way = target.GetPosition() - from;
    if (way.Length() >= _range || (!_onIsland && std::abs(way.y) >= 1)) return false;
    const engine::Hit barrier = _physics->Ray({from + Vector3::Up() * chest, way.Normalized()}, {.Length = arm});
    return !barrier || barrier.Object()->Tag() != "Build";
}
void AttackerBase::Begin() {
    SetCurrentAttack();
    _startAttack = Now();
    _landsAt = _startAttack + _attackDelay;
    _readyAt = _startAttack + _timeForAttack + _attackDelay;
    LookAtTarget();
    ShowAttackAnimation();
}

void AttackerBase::LookAtTarget() {
    Vector3 there = _currentTarget->GetPosition();
    there.y = GetTransform().Position().y;
    GetTransform().LookAt(there);
}
void AttackerBase::PlayAttackSound() {
    if (!_sounds.empty()) PlayOnce(_random->Pick(_sounds));
}
void AttackerBase::PlayOnce(std::shared_ptr<engine::AudioClip> clip) {
    auto* voice = Get<engine::AudioSource>();
    if (voice && clip) voice->PlayOnce(std::move(clip));
}
int AttackerBase::RollDamage(float times) const {
    return _random->IntUpTo(static_cast<int>(_weapon->MinDamage * times), static_cast<int>(_weapon->MaxDamage * times));
}

void MeleeAttacker::DoAttack() {
    if (_currentTarget) _currentTarget->DoDamage(RollDamage(), _name, GetTransform().Position(), true);
}

}  // namespace creatures

COMPONENT(creatures::MeleeAttacker)
