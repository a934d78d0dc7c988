#include "game/enemies/bandits/TargetChangeIndependentEnemyState.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"
#include "game/enemies/detection/DetectionSignals.h"

#include <algorithm>
#include <utility>

namespace enemies {

using Request = RequestToChangeBanditState;
using S = IndependentEnemyState;
using creatures::EnemyTargetType;
using creatures::IEnemyTarget;

void TargetChangeIndependentEnemyState::Inject(creatures::IEnemyTargetsManager& targets,
                                               EnemyDetectTarget& detectTarget, EnemyLoseTarget& loseTarget) {
    _targets = &targets, _detectTarget = &detectTarget, _loseTarget = &loseTarget;
}

void TargetChangeIndependentEnemyState::Init(creatures::IEnemyModel& model) { _model = &model; }

IEnemyTarget* TargetChangeIndependentEnemyState::CurrentTarget() const {
    return _currentTarget && !_currentTarget->IsDestroyed() ? _currentTarget.Get() : nullptr;
}
void TargetChangeIndependentEnemyState::TellLost(const std::string& reason) {
    if (std::exchange(_hunted, std::nullopt)) _loseTarget->Fire(*_model, CurrentTarget(), Object().Id(), reason);
}

// The enemy is switched off, or goes without dying.
void TargetChangeIndependentEnemyState::OnDisable() {
    if (Object().Leaving()) return;
    TellLost("_out_range");
    _currentTarget = nullptr;
}

void TargetChangeIndependentEnemyState::OnChangeState(S state) {
    _currentState = state;
    if (state == S::MoveToTarget || state == S::TargetAttack || state == S::Retreat || state == S::KnockedDown) return;
    _currentTarget = nullptr;
    if (state == S::Dead) {
        _hunted.reset();
        return;
    }
    TestTarget();
    if (state == S::GetHit) _detectTarget->Fire(*_model, CurrentTarget(), Object().Id(), "_get_hit");
    if (state == S::GetHit || state == S::Recoil) SetAggressive();  // who steps back comes again
    if (state == S::Idle) _currentTarget = nullptr;                 // the next look finds whom it hunts again
}

void TargetChangeIndependentEnemyState::Update() {
    if (_currentState == S::Dead) return;
    const double now = GetWorld().GetClock().Game();
    if (now >= _checkPause) {
        _checkPause = now + 1;
        TestTarget();
        if (!CurrentTarget()) TellLost("_out_range");  // he got away while it lay or rested
    }
    if (!_isAggressive || now <= _waitAggressiveEnd) return;
    _isAggressive = false;
    const IEnemyTarget* hunted = CurrentTarget();
    if (!hunted || FindTarget(_model->Model()->PlayerDetectionRadius) != hunted) {
        TellLost("_aggressive_end");
        _currentTarget = nullptr;
    }
    _onChangeState(Request::SetCalm);
}
void TargetChangeIndependentEnemyState::SetAggressive() {
    if (!_canBeAggressive) return;
    _isAggressive = true;
    _waitAggressiveEnd = GetWorld().GetClock().Game() + _aggressiveTime;
    _currentTarget = nullptr;
    TestTarget();
    _onChangeState(Request::SetAggressive);
}

void TargetChangeIndependentEnemyState::TestTarget() {
    constexpr float everywhere = 250;
    IEnemyTarget* const found = FindTarget(_isAggressive ? everywhere : _model->Model()->PlayerDetectionRadius);
    if (found == CurrentTarget() && (!found || _currentState != S::Idle)) return;
    if (found) {
        _currentTarget = found;
        const bool isNew = std::exchange(_hunted, found->MyType()) != found->MyType();
        if (isNew && !IsCalm()) _detectTarget->Fire(*_model, found, Object().Id(), "_in_range");
        return _onChangeState(Request::NeedToMoveTarget);  // a calm enemy's manager tells of the target here
    }
    TellLost("_out_range");
    _isPlayerPriority = false;
    _currentTarget = nullptr;
    _onChangeState(Request::TargetLost);
}

IEnemyTarget* TargetChangeIndependentEnemyState::FindTarget(float zone) {
    auto candidates = _targets->GetOnlyMyTargets(_myEnemies);
    const auto player = std::ranges::find(candidates, EnemyTargetType::Player, &IEnemyTarget::MyType);
    if (_isPlayerPriority && player != candidates.end())
        candidates = {*player};
    else if (!_isPlayerPriority)
        std::ranges::stable_sort(candidates, std::greater(), &IEnemyTarget::Priority);

    constexpr float overhead = 1.9f;  // metres; within them the target stands beside it
    const engine::Vector3 own = GetTransform().Position();
    for (IEnemyTarget* each : candidates) {
        const engine::Vector3 way = each->GetPosition() - own;
        if (!each->IsDamageable()) {  // he lies dead, or has just got up
            _isAggressive = false;
            continue;
        }
        if (way.Length() >= zone) continue;
        if (way.Length() > 2 * way.xz().Length() && std::abs(way.y) > overhead) {  // steeply above or below
            _isAggressive = false;
            TellLost("_unreachable_height");
            _onChangeState(Request::SetCalm);
        } else if (_isAggressive || Sees(*each)) {
            return each;
        }
    }
    return nullptr;
}
bool TargetChangeIndependentEnemyState::IsCalm() const {
    return _currentState == S::Idle || _currentState == S::MoveToWayPoint;
}
// A calm enemy sees only what is before it.
bool TargetChangeIndependentEnemyState::Sees(const IEnemyTarget& target) const {
    if (!IsCalm()) return true;
    return Angle(GetTransform().Forward(), target.GetPosition() - GetTransform().Position()) <=
           _model->Model()->VisibleAngle;
}

}  // namespace enemies

COMPONENT(enemies::TargetChangeIndependentEnemyState)
