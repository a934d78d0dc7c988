/*
 * Sets up the raft's islets the first time they are switched on, and refills them when their
 * respawn time is up. Initialize only subscribes; Init does the work once, registering places,
 * buildings, markers and resource nodes under one location uid. From then on, signals that he goes
 * elsewhere make the respawn saver check its timer, and its answer comes back as a list of due
 * locations that may lead to Reset.
 */
#include "game/worldmap/satellites/RaftSatellitesManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "engine/scene/SceneObject.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/loot/nodes/MapLocationResourcesManager.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/recall/RecallSignals.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingMarkersManager.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

#include <algorithm>
#include <utility>

namespace worldmap {

void RaftSatellitesManager::Initialize() {
    engine::SceneObject* satellites = _flyView.Satellites();
    if (!satellites || app::BlockMechanicsService::IsBlocked(app::EMechanic::Satellites)) return;
    // Subscribed before AllowSatellites, so that an enabling caused by that call already finds its
    // listener.
    satellites->Enabled().Listen(this, &RaftSatellitesManager::Init);  // while he is on the skiff they wait
    _flyView.AllowSatellites();
}

void RaftSatellitesManager::Init() {
    // The object can be switched on many times; the flag is set on the first pass, and later ones
    // return before anything is created or subscribed twice.
    if (std::exchange(_initialized, true)) return;
    engine::SceneObject& satellites = *_flyView.Satellites();
    _enterPlacesManager.InitPlaces(satellites);
    _baseBuildingsManager.Init(satellites, LOCATION_UID);
    _baseBuildingMarkersManager.CreateMarkers(satellites);
    const auto nodes = satellites.GetAllBelow<loot::ResComponentMarker>();
    for (loot::ResComponentMarker* each : nodes)
        each->LocationInteractionObject = nullptr;  // a map of the land below would show them there, within reach
    _resources.CreateResources(LOCATION_UID, nodes);

    // The islets fill up again when their time has come and he goes elsewhere: asking for the time left lets the timer
    // tell.
    const auto ask = [this] { _respawn.RemainingTimeToRespawnResources(LOCATION_UID); };
    // The result of the question is dropped here; a refill comes through the listener below.
    _locationLoad.Listen(this, [ask](const std::string&) { ask(); });
    _downToSurface.Listen(this, [ask](const std::string&, engine::SceneObject&) { ask(); });
    _useRecall.Listen(this, [ask](bool onGround) {
        if (!onGround) ask();
    });
    _respawn.Listen({this, [this](const std::vector<std::string>& due) {
                         // The list may name other locations, so the islets are reset only when
                         // their own uid is in it.
                         if (std::ranges::count(due, LOCATION_UID)) Reset();
                     }});
}
void RaftSatellitesManager::Reset() { _resources.ResetResources(LOCATION_UID, *_flyView.Satellites()); }

class RaftIslandInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<RaftSatellitesManager>(); }
};

}  // namespace worldmap

SERVICE(worldmap::RaftSatellitesManager)
INSTALLER_OF("Game", worldmap::RaftIslandInstaller)
