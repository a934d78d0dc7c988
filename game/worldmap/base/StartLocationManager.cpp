/*
 * Takes the destroyed raft at the start location from wreck to mended building. The creation of
 * "Loc_Start" hands over the scene root, in which Init looks up the place and the building. A
 * matching repair statistic starts Repair, which saves, plays the upgrade animation and closes the
 * place after a pause. Init and Repair both go through SetPlaceState, which keeps the place, the
 * marker's layer and its wink in step.
 */
#include "game/worldmap/base/StartLocationManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Installer.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/world/flight/AbstractSwitcher.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/base/BaseBuildingEnterPlaceComponent.h"
#include "game/worldmap/base/BaseBuildingsUpgradeAnimationManager.h"

namespace worldmap {

StartLocationManager::StartLocationManager(StartLocationManagerNeeds needs) : StartLocationManagerNeeds(needs) {
    _locationCreated.Listen(this, [this](const std::string& location, engine::SceneObject& root) {
        if (location == "Loc_Start") Init(root);
    });
    _happened.Listen(this, [this](const std::string& key, int) {
        // The middle of the key is free: "repair.x.DestroyedRaft" passes, and so does
        // "repair.DestroyedRaft", where one dot serves both tests. The dot before the uid keeps
        // out longer names such as "repair.OldDestroyedRaft".
        if (key.starts_with("repair.") && key.ends_with(std::string(".") + BUILDING_UID)) Repair();
    });
}

void StartLocationManager::Init(engine::SceneObject& root) {
    _place = root.GetBelow<BaseBuildingEnterPlaceComponent>();
    _building = root.GetBelow<DestroyedRaftBuildingComponent>();
    _upgradeAnimationManager.Init(root);
    // Must follow the two lookups, because SetPlaceState works on what they found.
    SetPlaceState(BaseBuildingEnterPlaceState::NoInteraction);
    // A raft mended earlier gets its new view at once, without the animation.
    if (_building && _dataService.GetBool(SAVE_KEY)) _building->SetView(1);
}

void StartLocationManager::SetPlaceState(BaseBuildingEnterPlaceState state) {
    constexpr float distance = 15;
    const bool isOpen = state != BaseBuildingEnterPlaceState::NoInteraction;
    if (_place) _place->SetState(state);
    // The place knows its state by now. Only the layer and the wink need the marker, so a building
    // without one skips just those.
    if (!_building || !_building->ForMarker) return;
    engine::SceneObject& marker = *_building->ForMarker;
    marker.SetLayer(isOpen ? "BaseBuilding" : "Ignore Raycast");
    if (isOpen)
        _sceneMarkerSystem.AddOnlyWink(
            {.Root = &marker, .LayerPoint = marker.GetTransform().Position(), .Distance = distance});
    else
        _sceneMarkerSystem.Delete(marker);
}

void StartLocationManager::Repair() {
    constexpr double seconds = 2;
    // Saved before the animation starts: if the game is closed while it plays, the next Init finds
    // the flag and shows the mended raft.
    _dataService.SetBool(SAVE_KEY, true);
    _dataService.Save();
    _upgradeAnimationManager.Show(BUILDING_UID, 1,
                                  {this, [this] {
                                       if (_building) _building->SetView(1);
                                       _later.In(
                                           this, seconds,
                                           [this] {
                                               // The place is closed before the signal fires, so
                                               // its listeners find it already without interaction.
                                               SetPlaceState(BaseBuildingEnterPlaceState::NoInteraction);
                                               _placeDeactivate.Fire();
                                           },
                                           engine::Timing::Real);
                                   }});
}

class StartLocationInstaller final : public engine::Installer {
public:
    // The manager works through listeners that its constructor sets, so it is made at the start
    // and does not wait for a first request.
    void InstallBindings() override { Bind<StartLocationManager>().AtStart(); }
};

}  // namespace worldmap

COMPONENT(worldmap::DestroyedRaftBuildingComponent)
SERVICE(worldmap::StartLocationManager)
INSTALLER_OF("Game", worldmap::StartLocationInstaller)
