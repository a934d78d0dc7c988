/*
 * Declares the service that sets up the yard's parts; it has no methods to call, since its
 * constructor subscribes to the signal and the rest follows from there.
 */
#pragma once
#include "engine/container/Container.h"

namespace world {
struct MapLocationCreated;
}

namespace worldmap {

class BaseBuildingEnterPlacesManager;
class BaseBuildingsUpgradeAnimationManager;
struct IBaseBuildingsManager;

struct BaseLocationManagerNeeds {
    using FromContainer = void;
    IBaseBuildingsManager& _buildings;
    BaseBuildingEnterPlacesManager& _places;
    BaseBuildingsUpgradeAnimationManager& _shows;
    // Brings the location's name and the root of its objects.
    world::MapLocationCreated& _locationCreated;
};

// Brings the yard to life each time the player comes there.
class BaseLocationManager final : public engine::Implements<>, BaseLocationManagerNeeds {
public:
    explicit BaseLocationManager(BaseLocationManagerNeeds needs);
};

}  // namespace worldmap
