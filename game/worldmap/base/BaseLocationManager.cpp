/*
 * Listens for new locations and, when the yard is made, passes its root to the enter places, the
 * buildings and the upgrade shows, in that order.
 */
#include "game/worldmap/base/BaseLocationManager.h"

#include "engine/container/Service.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsUpgradeAnimationManager.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace worldmap {

BaseLocationManager::BaseLocationManager(BaseLocationManagerNeeds needs) : BaseLocationManagerNeeds(needs) {
    _locationCreated.Listen(this, [this](const std::string& location, engine::SceneObject& root) {
        // The signal comes for other locations too, and those must not replace the yard's objects.
        if (location != BaseBuildingsData::LOCATION) return;
        _places.InitPlaces(root);
        _buildings.Init(root, location);
        _shows.Init(root);
    });
}

}  // namespace worldmap

SERVICE(worldmap::BaseLocationManager)
