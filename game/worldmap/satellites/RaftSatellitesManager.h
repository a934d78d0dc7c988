#pragma once
#include "engine/container/Container.h"

#include <string>

namespace loot {
class MapLocationResourcesManager;
class MapLocationTimeRespawnSaver;
}  // namespace loot
namespace world {
class FlyView;
struct DownToSurface;
struct MapLocationLoad;
}  // namespace world
namespace world::recall {
struct Use;
}

namespace worldmap {

class BaseBuildingEnterPlacesManager;
class BaseBuildingMarkersManager;
struct IBaseBuildingsManager;

struct RaftSatellitesManagerNeeds {
    using FromContainer = void;
    world::FlyView& _flyView;
    IBaseBuildingsManager& _baseBuildingsManager;
    BaseBuildingEnterPlacesManager& _enterPlacesManager;
    BaseBuildingMarkersManager& _baseBuildingMarkersManager;
    loot::MapLocationResourcesManager& _resources;
    loot::MapLocationTimeRespawnSaver& _respawn;
    world::MapLocationLoad& _locationLoad;
    world::DownToSurface& _downToSurface;
    world::recall::Use& _useRecall;
};

// The islets that the home raft tows, once the story has given them. They are a place of their own: what grows on them
// comes back after a while.
class RaftSatellitesManager final : public engine::Implements<engine::IInitializable>, RaftSatellitesManagerNeeds {
public:
    static constexpr const char* LOCATION_UID = "RaftSatellites";

    explicit RaftSatellitesManager(RaftSatellitesManagerNeeds needs) : RaftSatellitesManagerNeeds(needs) {}
    void Initialize() override;

private:
    void Init();
    void Reset();
    bool _initialized = false;
};

}  // namespace worldmap
