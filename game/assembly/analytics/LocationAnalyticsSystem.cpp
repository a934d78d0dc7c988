#include "game/assembly/analytics/LocationAnalyticsSystem.h"

#include "engine/core/Find.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/assembly/analytics/LocationGrid.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/framework/tables/Table.h"
#include "game/loot/containers/CloseDropPopupManager.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/offers/idols/IdolResHit.h"
#include "game/player/health/DamageSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <cmath>
#include <utility>

namespace assembly {

std::string LocationGrid::GetCell(engine::Vector3 position) const {
    const float cell = RealSize / static_cast<float>(GridSize);
    const int column = static_cast<int>(std::floor((position.x - RealCenter.x + RealSize / 2) / cell)),
              row = GridSize - 1 - static_cast<int>(std::floor((position.z - RealCenter.y + RealSize / 2) / cell));
    if (column < 0 || row < 0 || column >= GridSize || row >= GridSize) return "";
    const int number = row * GridSize + column + 1;
    return (number < 10 ? "Sq_0" : "Sq_") + std::to_string(number);
}
const LocationGrid* LocationsGrids::Get(const std::string& location) const {
    return engine::FindBy(_grids, &LocationGrid::LocationUid, location);
}

// Reports what the signal tells, while he walks in the tracked place.
template <class S, class F>
void LocationAnalyticsSystem::Report(const S& signal, F tell) {
    signal.Listen(this, [this, tell](const auto&... what) {
        if (_isTracking) tell(_grid->LocationUid, Cell(), what...);
    });
}

LocationAnalyticsSystem::LocationAnalyticsSystem(LocationAnalyticsSystemNeeds needs)
    : LocationAnalyticsSystemNeeds(needs) {
    using Text = const std::string&;
    const auto enter = [this](Text location, engine::SceneObject&) { Enter(location); };
    const auto leave = [this](Text) { Leave(); };
    _created.Listen(this, enter);
    _down.Listen(this, enter);
    _destroyed.Listen(this, leave);
    _up.Listen(this, leave);

    auto& to = _analytics;
    const auto opened = [&to](Text place, Text cell, const loot::Container& what) {
        to.SendLocationDropContainer(place, cell, what.Uid);
    };
    Report(_unload, [&to](Text place, Text cell) { to.SendLocationExitGlobalMap(place, cell); });
    Report(_die, [&to](Text place, Text cell, Text kind) { to.SendLocationDeath(place, cell, kind); });
    Report(_enemyDied, [&to](Text place, Text cell, const creatures::IEnemyModel& enemy, const engine::SceneObject&) {
        if (enemy.Model()) to.SendLocationKillEnemy(place, cell, enemy.Model()->Uid);
    });
    Report(_monsterDead, [&to](Text place, Text cell, const creatures::EnemyModel& model, const engine::SceneObject*) {
        to.SendLocationKillEnemy(place, cell, model.Uid);
    });
    Report(_resHit, [&to](Text place, Text cell, const loot::ResComponentMarker& node, int) {
        to.SendLocationGetResources(place, cell, node.Uid);
    });
    Report(_treasureHit, [&to](Text place, Text cell, const auto&) { to.SendLocationGetTreasure(place, cell); });
    Report(_idolHit, [&to](Text place, Text cell, const auto&) { to.SendLocationGetTreasure(place, cell); });
    Report(_containers.OpenContainerCommand(), opened);
    Report(_lockedContainers.OnOpenCommand(), opened);
}

void LocationAnalyticsSystem::Enter(const std::string& location) {
    _grid = _grids.Get(location);
    _isTracking = _grid;
    _cell = _told = "";
    _analytics.SendLocationEnterLocation(_grid ? location : NoPlace, _grid ? Cell() : NoCell);
}
const std::string& LocationAnalyticsSystem::Cell() {
    if (std::string cell = _grid->GetCell(_player.Position()); !cell.empty()) _cell = std::move(cell);
    if (_cell.empty()) _cell = "Sq_01";
    return _cell;
}
void LocationAnalyticsSystem::Tick() {
    if (!_isTracking || _clock.Game() < _nextLook) return;
    _nextLook = _clock.Game() + 0.5;
    const std::string cell = Cell();
    if (cell == _told) return;
    if (!_told.empty()) _analytics.SendLocationPlayerMove(_grid->LocationUid, _told, cell);
    _told = cell;
}

}  // namespace assembly

TABLE(assembly::LocationsGrids, "LocationsGrids")
SERVICE(assembly::LocationAnalyticsSystem)
