#include "game/worldmap/base/BaseLocationManager.h"

#include "engine/container/Service.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/BaseBuildingsUpgradeAnimationManager.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace worldmap {

BaseLocationManager::BaseLocationManager(BaseLocationManagerNeeds needs) : BaseLocationManagerNeeds(needs) {
    RestoreAll();
    _locationCreated.Listen(this, [this](const std::string& location, engine::SceneObject& root) {
        if (location != BaseBuildingsData::LOCATION) return;
        _places.InitPlaces(root);
        _buildings.Init(root, location);
        _shows.Init(root);
    });
}

// Stands in for the quests, which will restore one building after the other as they ask for it. Heaps come with the
// fence.
void BaseLocationManager::RestoreAll() {
    for (const BaseBuildingValue* row : _data.GetAllOnLocation(BaseBuildingsData::LOCATION))
        if (row->Type != BaseBuildingType::Trash) _saver.Restore(row->Uid);
}

}  // namespace worldmap

SERVICE(worldmap::BaseLocationManager)
