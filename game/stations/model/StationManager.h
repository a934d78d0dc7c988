#pragma once
#include "engine/container/Requests.h"
#include "game/items/giving/CellsToMail.h"
#include "game/stations/timed/StationWork.h"
#include "game/stations/windows/CraftUpgradableData.h"
#include "game/ui/windows/WindowsController.h"

#include <memory>
#include <string>
#include <vector>

namespace actions {
class ArmsDrawer;
}
namespace ads {
class InterstitialShow;
}
namespace app {
struct InteractWithBuilding;
struct ScreenStateChange;
struct StatisticsAdd;
}  // namespace app
namespace building {
class NewBuildData;
struct IUiBuildingComponent;
}  // namespace building
namespace engine {
class Later;
class SceneObject;
}  // namespace engine
namespace items {
class ContainersFactory;
struct IStorage;
}  // namespace items
namespace markers {
class SceneMarkerSystem;
class StationProgressManager;
struct IDataSourceForStationProgress;
}  // namespace markers
namespace ui {
struct AlertsShow;
}
namespace world {
struct OpenGlobalMapSignal;
}
namespace worldmap {
struct OpenStationInBuilding;
}

namespace stations {

class CraftUpgradableManager;
class ProcessesManager;
class StationInstance;
class StationUpgradeSpeedUpManager;
class Stations;
class UIStationComponent;
struct Station;

class StationManagerTransitions final : public engine::Implements<> {
public:
    explicit StationManagerTransitions(ui::WindowsController& windows);
    ui::OpenSignal<std::string> Backpack;  // with the panel beside it
    ui::OpenSignal<CraftUpgradableData> Craft;
    ui::OpenSignal<> Lottery;
};

struct StationManagerNeeds {
    using FromContainer = void;
    Stations& _stations;
    items::ContainersFactory& _containersFactory;
    StationManagerTransitions& _transitions;
    ProcessesManager& _processesManager;
    StationUpgradeSpeedUpManager& _speedUpManager;
    items::CellsToMail _mail;
    StationWorkNeeds _work;
    building::NewBuildData& _pieces;
    markers::SceneMarkerSystem& _sceneMarkers;
    markers::StationProgressManager& _stationProgress;
    engine::All<markers::IDataSourceForStationProgress> _dataSources;
    engine::Lazy<actions::ArmsDrawer> _armsDrawer;
    ads::InterstitialShow& _interstitialShow;
    app::InteractWithBuilding& _interactWithBuilding;
    worldmap::OpenStationInBuilding& _openStationInBuilding;
    world::OpenGlobalMapSignal& _openGlobalMap;
    app::ScreenStateChange& _screenStateChange;
    app::StatisticsAdd& _statisticsAdd;
    ui::AlertsShow& _alertsShow;
    engine::Later& _later;
};

// All stations of the scene "Game"; it opens their windows. Whoever looks for a station that isn't there gets none.
class StationManager final : public engine::Implements<>, StationManagerNeeds {
public:
    using Transitions = StationManagerTransitions;

    explicit StationManager(StationManagerNeeds needs);
    ~StationManager();

    StationInstance* Current = nullptr;  // whose window is open, or opens

    void InitializeStation(UIStationComponent& component);
    // Makes the station of a building of the yard, once. `onDispose` is never needed.
    StationInstance* InitializeStationInBuilding(const std::string& uid, const std::string& station,
                                                 engine::Callback<> onDispose = {});
    void SetStationByName(const std::string& station, int level);  // and makes it the current one
    void ListenInitStation(engine::Callback<StationInstance&> onInit) { _onStationInit.Listen(std::move(onInit)); }

    void OpenUid(const std::string& uid);
    void Open(const std::string& station, const std::string& recipe = "");  // the one that he has improved most
    void OpenPrevChest();                                  // makes the last chest the current station again
    void SetStatusStorage(const std::string& /*name*/) {}  // no station helps a status yet

    StationInstance* FindInstance(const std::string& uid) const;
    std::vector<StationInstance*> FindStations(const std::string& station) const;
    std::vector<StationInstance*> FindInstancesByKind(const std::string& kind) const;
    std::vector<StationInstance*> GetAllStations() const;  // the oldest first
    int InWork(const std::string& item) const;             // how often they make it by now, or hold it ready

private:
    StationInstance& Create(const std::string& uid, const Station& model);
    void Mend(StationInstance& instance, items::IStorage& output);
    void AddMarker(engine::SceneObject& root, StationInstance& instance, building::IUiBuildingComponent& component);
    void AddProcess(StationInstance& instance);
    void OnDisposed(StationInstance& instance);
    void Wipe(const StationInstance& instance);
    void Rescue(items::IStorage& storage);
    bool IsPieceSaved(const std::string& uid) const;

    void OpenInstance(StationInstance& instance, const std::string& recipe);
    bool OpenWindow(StationInstance& instance, const std::string& recipe);
    void OpenStationWithUpgrade(StationInstance& instance, const std::string& recipe);
    void OpenGlobalMap();

    std::vector<std::unique_ptr<StationInstance>> _instances;
    std::string _prevChestUid;
    engine::Signal<StationInstance&> _onStationInit;
};

}  // namespace stations
