#pragma once
#include "engine/container/Container.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace app {
struct EndGameTimer;
struct StatisticsAdd;
}  // namespace app
namespace engine {
class Clock;
}
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace ui {
class AlertData;
class WindowsController;
struct AlertsWithOwnDataShow;
struct PauseSettings;
}  // namespace ui
namespace worldmap {
class BaseBuildingsData;
}

namespace stations {

class StationInstance;
class StationManager;
class Stations;

struct StationUpgradeFinishAlertNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    framework::LocalizationManager& _localization;
    Stations& _stations;
    ui::AlertData& _alertData;
    ui::AlertsWithOwnDataShow& _alertsShow;
    ui::PauseSettings& _pauseSettings;
    engine::Clock& _clock;
};

// Tells that a station is better now, a second after the player is back from its window.
class StationUpgradeFinishAlert final : public engine::Implements<engine::ITickable>, StationUpgradeFinishAlertNeeds {
public:
    explicit StationUpgradeFinishAlert(StationUpgradeFinishAlertNeeds needs);
    void Show(const std::string& station) { _stationName = station; }
    void Tick() override;

private:
    std::string _stationName;  // that waits
    double _timeForShow = 0;   // 0: the player isn't back yet
    bool _isPause = false;     // a window, or a building's show
};

struct StationUpgradeSuccessfullyNeeds {
    using FromContainer = void;
    StationManager& _stationManager;
    StationUpgradeFinishAlert& _finishAlert;
    worldmap::BaseBuildingsData& _baseBuildingsData;
    ads::AnalyticsRaft& _analyticsRaft;
    app::EndGameTimer& _endGameTimer;
    app::StatisticsAdd& _statisticsAdd;
    framework::IDataService& _store;
};

// Raises stations by a level, and tells everybody.
class StationUpgradeSuccessfully final : public engine::Implements<>, StationUpgradeSuccessfullyNeeds {
public:
    explicit StationUpgradeSuccessfully(StationUpgradeSuccessfullyNeeds needs);
    void LevelUp(StationInstance& station);
    void LevelUp(const std::string& building, int level);  // a building of the yard, which has its level already

private:
    void Tell(const std::string& name, int level);
};

}  // namespace stations
