#include "game/enemies/bandits/WayPointChangeIndependentEnemyState.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/core/EnemyAdditionalParameters.h"
#include "game/enemies/core/IEnemyCustomWaypoints.h"
#include "game/enemies/core/StandardAddKeysForIndependent.h"

namespace enemies {

void WayPointChangeIndependentEnemyState::Init(creatures::IEnemyModel& model) {
    _waitTimeInWayPointValue = _additionalParameters->Get(*model.Model(), StandardAddKeysForIndependent::PointTime);
    _customWay = Get<IEnemyCustomWaypoints>();
}

void WayPointChangeIndependentEnemyState::OnChangeState(IndependentEnemyState state) {
    if (state == IndependentEnemyState::MoveToWayPoint) return;
    const bool rests = state == IndependentEnemyState::Idle;
    _waitTime = rests ? GetWorld().GetClock().Game() + _waitTimeInWayPointValue : 0;
}

void WayPointChangeIndependentEnemyState::Update() {
    const double now = GetWorld().GetClock().Game();
    if (_waitTime == 0 || now < _waitTime) return;
    _currentWayPoint = _customWay ? _customWay->GetNextPoint() : nullptr;
    _waitTime = _currentWayPoint ? 0 : now + _waitTimeInWayPointValue;
    _needChangeState(RequestToChangeBanditState::NeedToMoveToWayPoint);  // without one it means: home
}

}  // namespace enemies

COMPONENT(enemies::WayPointChangeIndependentEnemyState)
