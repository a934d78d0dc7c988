#include "game/enemies/bandits/TimeOverIdleChangeIndependentEnemyState.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"

namespace enemies {

void TimeOverIdleChangeIndependentEnemyState::OnChangeState(IndependentEnemyState state) {
    const bool isOnWay = state == IndependentEnemyState::MoveToWayPoint || state == IndependentEnemyState::MoveToTarget;
    _timeStart = isOnWay ? GetWorld().GetClock().Game() : 0;
}
void TimeOverIdleChangeIndependentEnemyState::Update() {
    constexpr double patience = 30;
    if (_timeStart == 0 || GetWorld().GetClock().Game() <= _timeStart + patience) return;
    _timeStart = 0;
    _onChange(RequestToChangeBanditState::TargetLost);
    _onChange(RequestToChangeBanditState::NeedToMoveToWayPoint);
}

}  // namespace enemies

COMPONENT(enemies::TimeOverIdleChangeIndependentEnemyState)
