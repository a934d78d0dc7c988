#pragma once
#include "engine/container/Container.h"

namespace world {
struct MapLocationCreated;
}

namespace worldmap {

class BaseBuildingEnterPlacesManager;
class BaseBuildingsData;
class BaseBuildingsSaver;
class BaseBuildingsUpgradeAnimationManager;
struct IBaseBuildingsManager;

struct BaseLocationManagerNeeds {
    using FromContainer = void;
    IBaseBuildingsManager& _buildings;
    BaseBuildingEnterPlacesManager& _places;
    BaseBuildingsUpgradeAnimationManager& _shows;
    BaseBuildingsSaver& _saver;
    BaseBuildingsData& _data;
    world::MapLocationCreated& _locationCreated;
};

// Brings the yard to life each time the player comes there.
class BaseLocationManager final : public engine::Implements<>, BaseLocationManagerNeeds {
public:
    explicit BaseLocationManager(BaseLocationManagerNeeds needs);

private:
    void RestoreAll();
};

}  // namespace worldmap
