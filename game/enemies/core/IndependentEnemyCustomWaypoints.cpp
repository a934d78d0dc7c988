#include "game/enemies/core/IndependentEnemyCustomWaypoints.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"

namespace enemies {

creatures::CustomWayPointEnemyTarget* IndependentEnemyCustomWaypoints::GetNextPoint() {
    if (_points.empty()) return nullptr;
    creatures::CustomWayPointEnemyTarget* point = _points[_currentIndex].Get();
    _currentIndex = (_currentIndex + 1) % _points.size();
    return point;
}

void IndependentEnemyCustomWaypoints::Update() {
    const double now = GetWorld().GetClock().Game();
    if (!_points.empty() || _unique.empty() || now < _nextLook) return;
    _nextLook = now + 1;
    for (creatures::IEnemyTarget* each : _targets->GetAll())
        if (auto* point = dynamic_cast<creatures::CustomWayPointEnemyTarget*>(each); point && point->Unique == _unique)
            _points.emplace_back(point);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyCustomWaypoints)
