#include "game/enemies/core/IndependentEnemyCustomWaypoints.h"

#include "engine/navigation/WalkGraph.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"

namespace enemies {

// Points that were scattered may lie where nobody gets: those are left out.
bool IndependentEnemyCustomWaypoints::CanReach(const creatures::CustomWayPointEnemyTarget& point) const {
    constexpr float near = 3;
    auto& graph = GetWorld().Get<engine::WalkGraph>();
    const auto there = graph.Nearest(point.GetPosition(), near);
    return there && graph.CanReach(GetTransform().Position(), *there);
}
creatures::CustomWayPointEnemyTarget* IndependentEnemyCustomWaypoints::GetNextPoint() {
    creatures::CustomWayPointEnemyTarget* point = nullptr;
    for (std::size_t tries = 0; tries < _points.size() && !(point && CanReach(*point)); ++tries) {
        point = _points[_currentIndex].Get();
        _currentIndex = (_currentIndex + 1) % _points.size();
    }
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
