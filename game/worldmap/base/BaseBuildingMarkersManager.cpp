#include "game/worldmap/base/BaseBuildingMarkersManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/base/BaseBuildingComponent.h"
#include "game/worldmap/base/BaseBuildingMarker.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsEnterPlacesChecker.h"
#include "game/worldmap/base/EnterPlaceActivity.h"

#include <algorithm>

namespace worldmap {

BaseBuildingMarkersManager::BaseBuildingMarkersManager(BaseBuildingMarkersManagerNeeds needs)
    : BaseBuildingMarkersManagerNeeds(needs) {
    _locationCreated.Listen(this, [this](const std::string& location, engine::SceneObject& root) {
        if (location == BaseBuildingsData::LOCATION) CreateMarkers(root);
    });
    _needRefresh.Listen(this, [this](const std::string& uid, bool) {
        for (const auto& each : _markers)
            if (each && each->Uid == uid) Refresh(*each);
    });
}

void BaseBuildingMarkersManager::CreateMarkers(engine::SceneObject& root) {
    const auto there = root.GetAllBelow<BaseBuildingMarker>(engine::Inactive::Include);
    std::erase_if(_markers, [&](const auto& each) { return !each || std::ranges::count(there, each.Get()); });
    _markers.insert(_markers.end(), there.begin(), there.end());
    for (BaseBuildingMarker* each : there) Refresh(*each);
}

void BaseBuildingMarkersManager::Refresh(BaseBuildingMarker& marker) {
    const auto* building = marker.Object().GetAbove<BaseBuildingComponent>();
    const bool isUseless = _buildings.GetWithoutError(marker.Uid) &&
                           _checker.GetCurrentState(marker.Uid) == BaseBuildingEnterPlaceState::NoInteraction;
    engine::SceneObject* look = building && !isUseless ? building->Look() : nullptr;
    if (marker.Outlined == look) return;
    if (marker.Outlined) _sceneMarkers.Delete(*marker.Outlined);
    marker.Outlined = look;
    marker.Object().SetLayer(look ? "BaseBuilding" : "Ignore Raycast");
    if (look) _sceneMarkers.AddOnlyWink({.Root = look, .Distance = EnterPlaceActivity::Reach});
}

void BaseBuildingMarkersManager::OnMarkerClick(const std::string& uid) { _enterPlaceActivity.OpenBuilding(uid); }

}  // namespace worldmap

SERVICE(worldmap::BaseBuildingMarkersManager)
