#pragma once
#include "engine/container/Container.h"

#include <string>

namespace actions {
class Movement;
}
namespace ads {
class AnalyticsRaft;
}
namespace app {
struct Die;
}
namespace creatures {
struct MonsterDead;
}
namespace enemies {
struct IndependentEnemyDyed;
}
namespace engine {
class Clock;
}
namespace loot {
class CloseDropPopupManager;
class DropContainerManager;
struct ResHit;
struct TreasureResHit;
}  // namespace loot
namespace offers {
struct IdolResHit;
}
namespace world {
struct DownToSurface;
struct MapLocationCreated;
struct MapLocationDestroyed;
struct MapLocationUnload;
struct UpToRaft;
}  // namespace world

namespace assembly {

struct LocationGrid;
class LocationsGrids;

struct LocationAnalyticsSystemNeeds {
    using FromContainer = void;
    ads::AnalyticsRaft& _analytics;
    LocationsGrids& _grids;
    actions::Movement& _player;
    engine::Clock& _clock;
    loot::DropContainerManager& _containers;
    loot::CloseDropPopupManager& _lockedContainers;
    world::MapLocationCreated& _created;
    world::DownToSurface& _down;
    world::MapLocationUnload& _unload;
    world::MapLocationDestroyed& _destroyed;
    world::UpToRaft& _up;
    app::Die& _die;
    enemies::IndependentEnemyDyed& _enemyDied;
    creatures::MonsterDead& _monsterDead;
    loot::ResHit& _resHit;
    loot::TreasureResHit& _treasureHit;
    offers::IdolResHit& _idolHit;
};

// Tells analytics in which square of a place the player does what, as long as he walks there.
class LocationAnalyticsSystem final : public engine::Implements<engine::ITickable>, LocationAnalyticsSystemNeeds {
public:
    static constexpr const char *NoPlace = "Empty", *NoCell = "Sq_00";  // for places that aren't cut into squares

    explicit LocationAnalyticsSystem(LocationAnalyticsSystemNeeds needs);
    void Tick() override;

private:
    void Enter(const std::string& location);
    void Leave() { _isTracking = false; }
    const std::string& Cell();  // the player's; outside of all squares the last one
    template <class S, class F>
    void Report(const S& signal, F tell);

    const LocationGrid* _grid = nullptr;
    bool _isTracking = false;
    std::string _cell, _told;  // the square that he is in, and the one that analytics was told
    double _nextLook = 0;
};

}  // namespace assembly
