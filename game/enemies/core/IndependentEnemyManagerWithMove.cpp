#include "game/enemies/core/IndependentEnemyManagerWithMove.h"

#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/core/IEnemyAnimator.h"
#include "game/enemies/core/IEnemyAttacker.h"
#include "game/enemies/core/IEnemyMoverToTarget.h"

#include <utility>

namespace enemies {

using S = IndependentEnemyState;

void IndependentEnemyManagerWithMove::Init() {
    _moverToTarget = Get<IEnemyMoverToTarget>();
    IndependentEnemyManager::Init();
    _moverToTarget->SetSpeed(Model().MovementSpeed, 1);
    _currentStamina = static_cast<float>(Model().Stamina);
    HoldMover();
}

bool IndependentEnemyManagerWithMove::IsPlayer(const creatures::IEnemyTarget& target) {
    return target.MyType() == creatures::EnemyTargetType::Player;
}
float IndependentEnemyManagerWithMove::RandomSide() const { return _needs->_random.Int(0, 2) == 0 ? 1.f : -1.f; }

void IndependentEnemyManagerWithMove::OnFightPause(bool isPause) {
    IndependentEnemyManager::OnFightPause(isPause);
    HoldMover();
}
void IndependentEnemyManagerWithMove::HoldMover() const {
    _moverToTarget->Pause(_isPause || State() == S::KnockedDown);
}

// --- It goes for somebody ---

void IndependentEnemyManagerWithMove::OnTargetDetect(creatures::IEnemyTarget& target) {
    IndependentEnemyManager::OnTargetDetect(target);
    const bool isNear = IsPlayer(target) && _attacker->IsNearTarget(target);
    _animator->ShowAttackStance(isNear && State() != S::Recoil, IsMelee());
    if (State() == S::Recoil) return;
    if (isNear) {
        StopMove();
        return Face(target.GetPosition(), 1);
    }
    _moverToTarget->SetSpeed(2 * Model().MovementSpeed, 2.5f);
    MoveTo(target.GetPosition(), {this, [this] { StopMove(); }});
}
void IndependentEnemyManagerWithMove::OnTargetLost() { _moverToTarget->SetSpeed(Model().MovementSpeed, 1); }

void IndependentEnemyManagerWithMove::MoveTo(engine::Vector3 position, engine::Callback<> onReached) {
    _moverToTarget->MoveTo(position, {this, [this, onReached] {
                                          if (!IsDead()) onReached();
                                      }});
}
void IndependentEnemyManagerWithMove::StopMove() {
    if (State() == S::Recoil) return;
    MoveTo(GetPosition(), {});
    _moverToTarget->Stop();
    _animator->Move(false, 0);
    _animator->IdleRandom(true);
}

// --- It steps back from a blow ---

void IndependentEnemyManagerWithMove::Recoil() {
    if (_needs->_random.Int(0, 3) == 0) StartRecoil();
}
void IndependentEnemyManagerWithMove::StartRecoil() {
    SetState(S::Recoil);
    StepBack({RandomSide() * _needs->_random.Float(1, 2.5f), 0, -5}, 1.65);
}
// Before a wall it stays: the way around would lead through who stands before it.
engine::Vector3 IndependentEnemyManagerWithMove::Straight(engine::Vector3 way) const {
    const engine::Vector3 from = GetPosition(), to = from + GetTransform().DirectionToWorld(way);
    return GetWorld().Get<engine::WalkGraph>().Straight(from, to);
}
void IndependentEnemyManagerWithMove::StepBack(engine::Vector3 way, double seconds) {
    _moverToTarget->DisableRotation(true);
    _moverToTarget->SetDistance(0.1f);
    _moverToTarget->SetSpeed(Model().WalkSpeed, 1);
    _animator->ShowAttackStance(false, IsMelee());
    _recoilWay = way.Normalized();
    MoveTo(Straight(way), {this, &IndependentEnemyManagerWithMove::OnRecoilFinish});
    After(seconds, {this, &IndependentEnemyManagerWithMove::OnRecoilFinish});
}
void IndependentEnemyManagerWithMove::OnRecoilFinish() {
    if (State() != S::Recoil) return;
    SetState(S::TargetAttack);
    _moverToTarget->SetSpeed(Model().WalkSpeed, 1);
    _moverToTarget->DisableRotation(false);
    _moverToTarget->SetDistance(Model().GetFirstWeapon().AttackRange);
    _moverToTarget->Disable(true);  // at once: it may turn again, and would turn its back to go on
    _moverToTarget->Disable(false);
}
void IndependentEnemyManagerWithMove::GiveWay(bool on) {
    if (std::exchange(_givesWay, on) == on) return;
    _moverToTarget->Disable(true);  // the way here is forgotten
    _moverToTarget->Disable(false);
    _moverToTarget->DisableRotation(on);
    _moverToTarget->SetDistance(on ? 0.1f : Model().GetFirstWeapon().AttackRange);
    if (!on) return;
    _moverToTarget->SetSpeed(Model().MovementSpeed, 12);
    MoveTo(Straight({0, 0, -2}), {this, [this] { GiveWay(false); }});  // again if he follows
}

// --- Each frame ---

void IndependentEnemyManagerWithMove::Update() {
    if (IsDead() || _isPause) return;
    IndependentEnemyManager::Update();
    const bool moves = _moverToTarget->IsMoveNow();
    const float speed = moves ? _moverToTarget->Speed() : 0;
    _animator->Move(moves, State() == S::Recoil ? speed * _recoilWay.z : _givesWay ? -speed : speed);
    ChangeStamina();
    if (_isTired) _moverToTarget->SetTired(Model().WalkSpeed);
}

void IndependentEnemyManagerWithMove::ChangeStamina() {
    const int second = engine::RoundToInt(GetWorld().GetClock().Game());
    const float speed = _moverToTarget->Speed();
    const auto whole = static_cast<float>(Model().Stamina);
    if (second > _staminaChangeLastSecond) {
        _staminaChangeLastSecond = second;
        _currentStamina += speed > Model().WalkSpeed ? -10.f : speed == 0 ? 40.f : 20.f;
    }
    if (_currentStamina <= 0) {
        _isTired = true;
        _currentStamina = 0;
    } else if (_currentStamina >= whole) {
        _isTired = false;
        _currentStamina = whole;
    }
}

void IndependentEnemyManagerWithMove::EnemyIsDead() {
    IndependentEnemyManager::EnemyIsDead();
    _moverToTarget->Disable(true);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyManagerWithMove)
