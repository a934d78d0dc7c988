// What a building of the yard does when the player turns to it, and what follows from it. Heaps have a file of their own.

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/backpack/SectionedBackpackManager.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/markers/stations/StationClose.h"
#include "game/ui/windows/WindowsController.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingUpgradeMainWindowManager.h"
#include "game/worldmap/base/IBaseBuildingsHandler.h"
#include "game/worldmap/base/StationsInBuildingsManager.h"

#include <utility>

namespace worldmap {

using State = BaseBuildingEnterPlaceState;

namespace {

std::string AfterLastDot(const std::string& key) { return key.substr(key.rfind('.') + 1); }

}  // namespace

// A ruin opens the lock of its name. Once that is filled, it is mended.
class BaseBuildingsHandlerForRepair final : public engine::Implements<IBaseBuildingsHandler> {
public:
    BaseBuildingsHandlerForRepair(ui::WindowsController& windows, app::StatisticsHappened& happened,
                                  AddLevelBaseBuilding& addLevel)
        : _backpack(windows.Window<items::SectionedBackpackManager, std::string>()) {
        happened.Listen(this, [&addLevel](const std::string& key, int) {
            if (engine::Contains(key, loot::LongUnlockManager::REPAIR)) addLevel.Fire(AfterLastDot(key));
        });
    }
    std::vector<State> Types() const override { return {State::CanRepair}; }
    void Open(const std::string& uid) override {
        loot::LongUnlockManager::LockUid = uid;
        _backpack.Fire(loot::LongUnlockManager::UID);
    }

private:
    const ui::OpenSignal<std::string> _backpack;
};

// The window closes once the next level is paid for, if it is the one on top.
class BaseBuildingsHandlerForUpgrade final : public engine::Implements<IBaseBuildingsHandler> {
public:
    BaseBuildingsHandlerForUpgrade(ui::WindowsController& windows, app::StatisticsHappened& happened,
                                   AddLevelBaseBuilding& addLevel)
        : _upgrade(windows.Window<BaseBuildingUpgradeMainWindowManager, std::string>()) {
        happened.Listen(this, [&windows, &addLevel](const std::string& key, int) {
            if (!engine::Contains(key, "upgrade.finish")) return;
            addLevel.Fire(AfterLastDot(key));
            windows.Close<BaseBuildingUpgradeMainWindowManager>();
        });
    }
    std::vector<State> Types() const override { return {State::CanUpgrade}; }
    void Open(const std::string& uid) override { _upgrade.Fire(uid); }

private:
    const ui::OpenSignal<std::string> _upgrade;
};

class BaseBuildingsHandlerForStation final : public engine::Implements<IBaseBuildingsHandler> {
public:
    BaseBuildingsHandlerForStation(StationsInBuildingsManager& stations, markers::StationClose& stationClose,
                                   NeedRefreshEnterPlace& needRefresh)
        : _stations(stations) {
        stationClose.Listen(this, [this, &needRefresh] {
            if (const std::string uid = std::exchange(_stationOpenNow, ""); !uid.empty()) needRefresh.Fire(uid, true);
        });
    }
    std::vector<State> Types() const override { return {State::Downtime, State::WorkNow, State::CanTakeReadyThing}; }
    void Open(const std::string& uid) override {
        _stationOpenNow = uid;
        _stations.Open(uid);
    }

private:
    StationsInBuildingsManager& _stations;
    std::string _stationOpenNow;
};

}  // namespace worldmap

SERVICE(worldmap::BaseBuildingsHandlerForRepair)
SERVICE(worldmap::BaseBuildingsHandlerForUpgrade)
SERVICE(worldmap::BaseBuildingsHandlerForStation)
