#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <deque>
#include <string>

namespace actions {
class Movement;
class MovementController;
}  // namespace actions
namespace app {
class Loading;
struct StatisticsAdd;
}  // namespace app
namespace building {
class LocationGhostBuildState;
}
namespace chains {
class ChainPointManager;
}
namespace engine {
class Routine;
class Routines;
class SceneObject;
}  // namespace engine
namespace loot {
struct IDropGenerator;
struct ITreasuresCreator;
class MapLocationFreeResourcesManager;
class MapLocationResourcesManager;
}  // namespace loot
namespace menus {
struct RateUsShow;
}
namespace npc {
class NpcSpawnSystem;
}
namespace quests {
class QuestActorSystem;
class QuestTrackManager;
}  // namespace quests
namespace ui {
struct PauseSettings;
}
namespace worldmap {
class BiomeManager;
class LocationMapManager;
class MapPanelManager;
}  // namespace worldmap

namespace world {

struct DownToSurface;
class FlyView;
struct ILocationApplySettingService;
class LocationRootSwitchService;
class MapLocationCreator;
struct MapLocationCreated;
struct MapLocationDestroyed;
class MapLocationLaddersManager;
struct MapLocationLoad;
class MapLocationsPositionManager;
class MapLocationsProhibitedPlacesManager;
struct MapLocationUnload;
class RecallManager;
class TerrainQualitySetter;
struct UpToRaft;

struct MapLocationManagerNeeds {
    using FromContainer = void;
    engine::Routines& _routines;
    app::Loading& _loading;
    MapLocationCreator& _creator;
    LocationRootSwitchService& _roots;
    ILocationApplySettingService& _settings;
    MapLocationsPositionManager& _positions;
    MapLocationsProhibitedPlacesManager& _prohibitedPlaces;
    MapLocationLaddersManager& _ladders;
    TerrainQualitySetter& _terrain;
    RecallManager& _recall;
    FlyView& _raft;
    actions::Movement& _player;
    actions::MovementController& _movement;
    building::LocationGhostBuildState& _ghosts;
    chains::ChainPointManager& _chainPoints;
    loot::MapLocationResourcesManager& _resources;
    loot::MapLocationFreeResourcesManager& _freeResources;
    loot::IDropGenerator& _drops;
    loot::ITreasuresCreator& _treasures;
    npc::NpcSpawnSystem& _people;
    quests::QuestActorSystem& _questActors;
    quests::QuestTrackManager& _questTrack;
    worldmap::BiomeManager& _biomes;
    worldmap::LocationMapManager& _map;
    worldmap::MapPanelManager& _mapPanel;
    MapLocationLoad& _onLoad;
    MapLocationCreated& _onCreated;
    MapLocationUnload& _onUnload;
    MapLocationDestroyed& _onDestroyed;
    DownToSurface& _downToSurface;
    UpToRaft& _upToRaft;
    app::StatisticsAdd& _statisticsAdd;
    ui::PauseSettings& _pauseSettings;
    menus::RateUsShow& _rateUsShow;
};

// Brings the one place that is there: first to be seen from the raft, then to be walked on. A place is a scene of that
// name. Requests are met one after the other; each waits until the last place has gone and all have heard it.
class MapLocationManager final : public engine::Implements<>, MapLocationManagerNeeds {
public:
    static inline engine::Global<std::string> CurrentLocation{"", engine::Renew::WithScene};  // also while it loads
    static inline engine::Global<bool> IsLoading{false, engine::Renew::WithScene};
    static inline engine::Global<bool> IsPreLoaded{false, engine::Renew::WithScene};    // can be seen from the raft
    static inline engine::Global<bool> IsFullyLoaded{false, engine::Renew::WithScene};  // can be walked on

    static inline engine::Global<bool> IsBaseNow{false, engine::Renew::WithScene};   // he walks in "Loc_Base"
    static inline engine::Global<bool> IsLimbNow{false, engine::Renew::WithScene};   // "FlyingLimbo"
    static inline engine::Global<bool> IsStartLoc{false, engine::Renew::WithScene};  // "Loc_Start_Ballon"
    static inline engine::Global<bool> IsFtueNow{false, engine::Renew::WithScene};   // "AirshipEncounter"

    explicit MapLocationManager(MapLocationManagerNeeds needs);

    // `done` tells, still behind the loading screen, whether the place is there.
    using Done = engine::Callback<bool>;
    void Preload(const std::string& uid, Done done = {}) { Go({uid, false, std::move(done)}); }  // as the raft sees it
    void Load(const std::string& uid, Done done = {}) { Go({uid, true, std::move(done)}); }      // to be walked on
    void Unload() { Go({}); }                                                                    // no place is left
    void WhenAtRest(engine::Callback<> call);  // now, or behind the last trip's end

private:
    struct Trip {
        std::string Uid;
        bool ToGround = false;
        MapLocationManager::Done Done{};
    };
    void Go(Trip trip);
    engine::Routine Work();
    engine::Routine Bring(const Trip& trip, bool& came);
    engine::Routine Leave();
    engine::Routine SwitchTo(bool toGround, engine::SceneObject*& root);
    void ShowFromRaft(const std::string& uid, engine::SceneObject& root);
    void SetUp(const std::string& uid, engine::SceneObject& root);
    void Enter(const std::string& uid);
    void Exit();

    std::deque<Trip> _trips;
    std::deque<engine::Callback<>> _waiting;
    bool _isWorking = false;
};

}  // namespace world
