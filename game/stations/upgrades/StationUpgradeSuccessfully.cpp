/*
 * Finishes a station's improvement and announces it. A level rises either because a game timer
 * ended, which the constructor listens for, or because another class calls LevelUp directly. Both
 * overloads pass through Tell, which reports to analytics and statistics and leaves the name with
 * StationUpgradeFinishAlert. That alert is polled in Tick and waits until the player is free to
 * see it.
 */
#include "game/stations/upgrades/StationUpgradeSuccessfully.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/time/EndGameTimer.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"
#include "game/ui/alerts/AlertData.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowsController.h"
#include "game/worldmap/base/BaseBuildingsData.h"

namespace stations {

StationUpgradeFinishAlert::StationUpgradeFinishAlert(StationUpgradeFinishAlertNeeds needs)
    : StationUpgradeFinishAlertNeeds(needs) {
    _pauseSettings.Listen(this, [this](bool on) { _isPause = on; });
}
void StationUpgradeFinishAlert::Tick() {
    // A single open window doesn't hold the alert back; a second one does, and so does a pause.
    if (_stationName.empty() || _isPause || _windows.OpenWindows() > 1) return;
    // The first free tick only sets the time. If it comes at 100.0, the alert waits for the first
    // tick later than 101.0.
    if (!_timeForShow) _timeForShow = _clock.Real() + 1;
    if (_clock.Real() <= _timeForShow) return;
    _timeForShow = 0;
    // The name is cleared before the checks, so an unknown station or a missing alert row drops
    // the alert instead of trying again on each tick.
    const Station* station = _stations.Find(std::exchange(_stationName, ""));
    const ui::AlertValue* row = _alertData.Get("StationUpgrade");
    if (!station || !row) return;
    ui::AlertValue alert = *row;
    alert.LocalizationTxt = _localization.GetText(alert.Txt, _localization.Get(station->Uid, "Name"));
    alert.Icon = station->Icon;
    _alertsShow.Fire(alert);
}

StationUpgradeSuccessfully::StationUpgradeSuccessfully(StationUpgradeSuccessfullyNeeds needs)
    : StationUpgradeSuccessfullyNeeds(needs) {
    // An idle station holds 0 in "ProcessCount", so 0 is ruled out before the ids are compared.
    _endGameTimer.Listen(this, [this](int timer) {
        for (StationInstance* station : _stationManager.GetAllStations())
            if (const app::LongEntry* running = station->Entry("ProcessCount");
                running && running->Value && running->Value == timer)
                LevelUp(*station);
    });
}

// The station must already have a LEVEL entry, as it is used without a check; "ProcessCount" may
// be absent. Both are changed before Save, so that no finished timer is saved beside the new
// level.
void StationUpgradeSuccessfully::LevelUp(StationInstance& station) {
    ++station.Entry(StationInstance::LEVEL)->Value;
    if (app::LongEntry* running = station.Entry("ProcessCount")) running->Value = 0;
    _store.Save();
    // Levels count from 0 except in the yard: when Level() is now 1, an ordinary station is told
    // as 2, one of "BaseBuildings" as 1.
    Tell(station.Name(), station.Level() + (station.Kind() == "BaseBuildings" ? 0 : 1));
    // For the yard only the station of its own building counts.
    for (const worldmap::BaseBuildingValue& building : _baseBuildingsData.GetAll())
        if (station.Uid == "static.building." + building.Uid) _statisticsAdd.Fire("upgrade.finish." + building.Uid, 1);
}
void StationUpgradeSuccessfully::LevelUp(const std::string& building, int level) {
    Tell(building, level);
    _statisticsAdd.Fire("upgrade.finish." + building, 1);
}
void StationUpgradeSuccessfully::Tell(const std::string& name, int level) {
    _analyticsRaft.OnBuildingUpgrade(name, level);
    _statisticsAdd.Fire(engine::Format("upgrade.{0}.{1}", name, level), 1);
    _finishAlert.Show(name);
}

}  // namespace stations

SERVICE(stations::StationUpgradeFinishAlert)
SERVICE(stations::StationUpgradeSuccessfully)
