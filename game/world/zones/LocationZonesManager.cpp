#include "game/world/zones/LocationZonesManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/ManAttacher.h"
#include "game/actions/body/Movement.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"
#include "game/markers/points/InteractivePointSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/LocationRootSwitchService.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/PlayerPlaces.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/zones/LocationIslandsManager.h"
#include "game/world/zones/LocationTravelCostsManager.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/UiLocationTeleporterComponent.h"
#include "game/world/zones/ZoneSignals.h"

namespace world {

LocationZonesManager::LocationZonesManager(LocationZonesManagerNeeds needs) : LocationZonesManagerNeeds(needs) {
    // Waits for a trip that is under way: where it ends decides what this one does.
    _enterZone.Listen(this, [this](const std::string& zone, const std::string& location, bool toLocation) {
        _places.WhenAtRest({this, [=, this] { OnEnterZone(zone, location, toLocation); }});
    });
    _upToRaft.Listen(this, &LocationZonesManager::OnUpToRaft);
    _interactWithBuilding.Listen(this, [this](building::IUiBuildingComponent& building) {
        if (building.Type() == building::EBuildingType::LocationTeleport) Teleport(building.Building());
    });
    _interactiveTeleportUsed.Listen(this, &LocationZonesManager::Teleport);
}

// --- To an area, or to a place of the story ---

void LocationZonesManager::OnEnterZone(const std::string& zone, const std::string& location, bool toLocation) {
    const LocationZone* row = _zones.Get(zone);
    if (!row && !zone.empty()) return GoHomeFromNowhere("");
    if (!row && location.empty()) {
        CurrentZone = "";
        return;
    }
    if (RecallManager::OnSurface && !(row && toLocation)) _recall.ReturnToRaft();
    if (!row)
        return _places.Load(location, {this, [this, location](bool came) {
                                           if (!came) return GoHomeFromNowhere(location);
                                           Settle(nullptr);
                                           _recall.SendEnterStatistics(location);
                                       }});

    const std::string to = !location.empty()        ? location
                           : row->Locations.empty() ? app::BootstrapSceneState::DEFAULT_SCENE
                                                    : row->Locations.front().Location;
    const MapLocationManager::Done settle(this, [this, row, toLocation, to](bool came) {
        if (!came) GoHomeFromNowhere(to);
        if (came) Settle(row);
        if (came && toLocation && _recall.ToSurface()) return;
        if (RecallManager::OnSurface) _recall.ReturnToRaft();  // the ground that he stood on is gone
    });
    if (toLocation)
        _places.Load(to, settle);
    else
        _places.Preload(to, settle);
}

// A save may name a place that there no longer is.
void LocationZonesManager::GoHomeFromNowhere(const std::string& tried) {
    using Saved = app::BootstrapSceneState;
    if (tried == Saved::DEFAULT_SCENE) return;
    _places.WhenAtRest({this, [this] {  // he may have been sent on meanwhile
                            if (MapLocationManager::CurrentLocation->empty())
                                _enterZone.Fire(Saved::DEFAULT_ZONE, Saved::DEFAULT_SCENE, false);
                        }});
}

// The new area is saved only on arrival, so that a game that is killed on the way begins where it was.
void LocationZonesManager::Settle(const LocationZone* zone) {
    const std::string uid = zone ? zone->Uid : "";
    const bool wasAboard = !RecallManager::OnSurface && !_player.IsOutRaft();
    _islands.ClearIslands();
    // He stood on one of the islets, or on the ground to which the raft had come down.
    if (!RecallManager::OnSurface && _player.IsOutRaft() && (wasAboard || zone)) _onRaft.SetOnFreePosition();
    const bool isFirst = _saved.GetZone().empty();  // there the story tells where to look
    const bool isNew = uid != *CurrentZone;         // on the map he may choose where he is
    if (!RecallManager::OnSurface && zone && isNew && !isFirst) _player.ForceRotateTo(_raft.BeforeBow());
    CurrentZone = uid;
    _saved.SetZoneName(uid);
    if (!zone) return;
    _islands.SpawnIslands(*zone);
    _statisticsAdd.Fire("zone.enter", 1);
    _statisticsAdd.Fire("zone.enter." + uid, 1);
}

// --- Through a gate ---

void LocationZonesManager::Teleport(const std::string& location) {
    const IslandInstance* island = _islands.GetInstance(location);
    if (!island || !island->Component->Portal().IsEnabled() || RecallManager::OnSurface) return;
    if (MapLocationManager::IsLoading || LocationRootSwitchService::IsSwitching || !_costs.CanPay(location)) return;
    const bool stands = location == *MapLocationManager::CurrentLocation && MapLocationManager::IsFullyLoaded;
    if (stands && _respawn.IsDue(location)) _places.Unload();  // what grows back does so when the place loads anew
    _places.Load(location, {this, [this, location](bool came) {
                                if (came) GoDown(location);
                            }});
}

// Paid and counted in the frame in which he arrives.
void LocationZonesManager::GoDown(const std::string& location) {
    if (!_recall.ToSurface()) return;
    _costs.PayForTravel(location);
    _islands.CountTrip(location);
}

void LocationZonesManager::OnUpToRaft(const std::string& location) {
    _raft.Object().SetActive(true);
    if (_islands.GetInstance(location)) {
        _manAttacher.AttachMan();
        _player.SetPosition(_islands.GetPosForLocation(location));
    } else {
        _onRaft.SetOnFreePosition();
    }
    // Some gates hang before the bow: there he would look overboard.
    const engine::Vector3 from = _player.Position(), bow = _raft.BeforeBow(),
                          deck = _raft.GetTransform().PointToWorld({0, 1.7f, 0});
    _player.ForceRotateTo(Dot(bow - from, deck - from) > 0 ? bow : deck);
}

}  // namespace world

SERVICE(world::LocationZonesManager)
