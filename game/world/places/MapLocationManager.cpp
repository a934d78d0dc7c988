#include "game/world/places/MapLocationManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Routine.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementController.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/ghosts/LocationGhostBuildState.h"
#include "game/chains/points/ChainPointManager.h"
#include "game/loot/drops/IDropGenerator.h"
#include "game/loot/free/MapLocationFreeResourcesManager.h"
#include "game/loot/nodes/MapLocationResourcesManager.h"
#include "game/loot/treasures/ITreasuresCreator.h"
#include "game/menus/rateus/RateUsShow.h"
#include "game/npc/spawning/NpcSpawnSystem.h"
#include "game/quests/actors/QuestActorSystem.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/LocationRootSwitchService.h"
#include "game/world/places/LocationSettings.h"
#include "game/world/places/MapLocationCreator.h"
#include "game/world/places/MapLocationLaddersManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/MapLocationsPositionManager.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"
#include "game/world/places/TerrainQualitySetter.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/base/BiomeManager.h"
#include "game/worldmap/map/LocationMapManager.h"
#include "game/worldmap/map/MapPanelManager.h"

#include <utility>

namespace world {

MapLocationManager::MapLocationManager(MapLocationManagerNeeds needs) : MapLocationManagerNeeds(needs) {
    _downToSurface.Listen(this, [this](const std::string& uid, engine::SceneObject&) { Enter(uid); });
    _upToRaft.Listen(this, [this](const std::string&) { Exit(); });
}

// --- One trip after the other ---

void MapLocationManager::Go(Trip trip) {
    _trips.push_back(std::move(trip));
    if (!std::exchange(_isWorking, true)) _routines.Start(this, Work());
}

void MapLocationManager::WhenAtRest(engine::Callback<> call) {
    if (_isWorking) return _waiting.push_back(std::move(call));
    call();
}

engine::Routine MapLocationManager::Work() {
    const app::LoadingCover cover(_loading);
    while (!_trips.empty()) {
        const Trip trip = std::move(_trips.front());
        _trips.pop_front();
        IsLoading = true;
        _movement.StopMoving(true);
        bool came = false;
        try {
            co_await Bring(trip, came);
        } catch (...) {  // one place's fault mustn't hold the player for ever
            engine::ReportException("the place " + trip.Uid, std::current_exception());
        }
        IsLoading = false;
        _movement.StopMoving(false);
        engine::Guarded("MapLocationManager", [&] { trip.Done(came); });
    }
    _isWorking = false;
    while (!_isWorking && !_waiting.empty()) {  // behind the loading screen
        const engine::Callback<> next = std::move(_waiting.front());
        _waiting.pop_front();
        engine::Guarded("MapLocationManager", [&] { next(); });
    }
}

engine::Routine MapLocationManager::Bring(const Trip& trip, bool& came) {
    const std::string& uid = trip.Uid;
    if (*CurrentLocation != uid) {
        if (!CurrentLocation->empty()) co_await Leave();
        if (uid.empty()) co_return;
        CurrentLocation = uid;
        std::vector<engine::SceneObject*> objects;
        bool created = false;
        _creator.Create(uid,
                        {this, [&](const std::string&,
                                   const std::vector<engine::SceneObject*>& all) { objects = all, created = true; }},
                        true);
        co_await engine::Until([&] { return created; });
        if (objects.empty()) {
            CurrentLocation = "";
            co_return;
        }
        _roots.Set(objects);
    }
    if (trip.ToGround ? !IsFullyLoaded : !IsPreLoaded) {
        engine::SceneObject* root = nullptr;
        co_await SwitchTo(trip.ToGround, root);
        if (!root) co_return;
        IsPreLoaded = true;
        IsFullyLoaded = trip.ToGround;
        _onLoad.Fire(uid);
        if (trip.ToGround)
            SetUp(uid, *root);
        else
            ShowFromRaft(uid, *root);
    } else if (trip.ToGround && !RecallManager::OnSurface) {  // the place still stands as he left it
        engine::SceneObject* root = nullptr;
        co_await SwitchTo(true, root);
        if (!root) co_return;
        _downToSurface.Fire(uid, *root);
    }
    came = true;
}

engine::Routine MapLocationManager::SwitchTo(bool toGround, engine::SceneObject*& root) {
    bool switched = false;
    _roots.SwitchTo(toGround ? ERoot::Normal : ERoot::None, {this, [&](const SwitchResult& result) {
                                                                 if (result.GetRoot())
                                                                     root = &result.GetRoot()->Object();
                                                                 switched = true;
                                                             }});
    if (!switched) co_await engine::Until([&] { return switched; });
}

// --- It comes ---

void MapLocationManager::ShowFromRaft(const std::string& uid, engine::SceneObject& root) {
    _settings.Apply(uid);
    _positions.EnterLocation(uid, root);
    _terrain.Set(root);
    _questActors.InitQuestObjects();
    _people.InitSpawnPoints();
    _chainPoints.CollectPoints(_raft.Object());
}

void MapLocationManager::SetUp(const std::string& uid, engine::SceneObject& root) {
    _settings.Apply(uid);
    _recall.CreateRecallPoint(root);
    _positions.EnterLocation(uid, root);
    _terrain.Set(root);
    Enter(uid);
    _map.PrepareMap(root);
    _map.CreateMap(root);
    _map.ResetMap();
    _prohibitedPlaces.Create(uid);
    _onCreated.Fire(uid, root);
    _biomes.Init(root);
    _chainPoints.CollectPoints(root);
    _resources.CreateResources(uid, root);
    _freeResources.CreateResources(uid, root);
    _ladders.CreateMarkers(root);
    _drops.Generate(root, uid);
    _questActors.InitQuestObjects();
    _people.InitSpawnPoints();
    _questTrack.TrackOnLocation(uid);
}

void MapLocationManager::Enter(const std::string& uid) {
    IsBaseNow = uid == "Loc_Base";
    IsLimbNow = uid == "FlyingLimbo";
    IsStartLoc = uid == "Loc_Start_Ballon";
    IsFtueNow = uid == "AirshipEncounter";
    _rateUsShow.Fire();
    if (IsLimbNow || IsFtueNow) {
        _mapPanel.HideMinimap();
        FlyManager::SetIsFly(true);
    }
    _pauseSettings.Fire(false);
}
void MapLocationManager::Exit() {
    IsBaseNow = IsLimbNow = false;
    _positions.Exit();
    _statisticsAdd.Fire("exit.location", 1);
}

// --- It goes ---

engine::Routine MapLocationManager::Leave() {
    _onUnload.Fire();
    IsPreLoaded = IsFullyLoaded = false;
    if (_player.Object().GetScene() != _raft.Object().GetScene()) _movement.AttachPlayer(_raft.GetTransform());
    _roots.Clear();
    _ghosts.UnregisterAll();
    _resources.DestroyAll();
    _freeResources.DestroyAll();
    _chainPoints.ClearPoints();
    _drops.Destroy();
    _treasures.Destroy();
    _recall.DestroyRecallPoint();
    _terrain.ExitFromLocation();
    Exit();
    IsStartLoc = IsFtueNow = false;

    const std::string uid = std::exchange(*CurrentLocation, "");
    bool gone = false;
    _creator.Destroy(uid, {this, [&] { gone = true; }});
    if (!gone) co_await engine::Until([&] { return gone; });
    _onDestroyed.Fire(uid);
}

}  // namespace world

SERVICE(world::MapLocationManager)
