/*
 * Collects the bonuses that stations have gained with their levels into one list shared by the
 * whole scene. It goes through all stations once when made, and then through a single one whenever
 * the refresh signal names it. Refresh only adds, skipping what is already there, so it may run
 * any number of times for the same station.
 */
#include "game/stations/dormant/StationBonusesManager.h"

#include "engine/container/Service.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"

#include <algorithm>

namespace stations {

StationBonusesManager::StationBonusesManager(worldmap::BaseBuildingsSaver& saver, Stations& stations,
                                             StationManager& stationManager,
                                             worldmap::NeedRefreshEnterPlace& refreshEnterPlace)
    : _saver(saver), _stations(stations), _stationManager(stationManager) {
    // The signal's second value is not needed; the uid alone decides what to refresh.
    refreshEnterPlace.Listen(this, [this](const std::string& building, bool) { Refresh(building); });
    AllRefresh();
}
void StationBonusesManager::AllRefresh() {
    for (const Station& station : _stations.List) Refresh(station.Uid);
}
void StationBonusesManager::Refresh(const std::string& uid) {
    const Station* station = _stations.Find(uid);
    // The signal may name a building that is not a station, which brings nothing.
    if (!station) return;
    const int level = GetStationLevel(uid);
    // An upgrade's recipes may also name bonuses, so each name is compared with the text of every
    // StationBonus but NoDefined. At level 2, upgrades of levels 1 and 2 count and one of level 3
    // does not. The last check keeps each bonus in the list once.
    for (const StationUpgrade& upgrade : station->Upgrades)
        for (const auto& recipe : upgrade.Recipes)
            for (const StationBonus bonus : engine::MembersOf<StationBonus>())
                if (upgrade.Level <= level && bonus != StationBonus::NoDefined &&
                    engine::ToText(bonus) == recipe.Recipe && !std::ranges::count(*Bonuses, bonus))
                    Bonuses->push_back(bonus);
}
// Buildings of the yard have their level in the saver, others in their instance. Without an
// instance the level is 0, so upgrades from level 1 on do not count.
int StationBonusesManager::GetStationLevel(const std::string& uid) const {
    if (_saver.IsBaseBuilding(uid)) return _saver.GetLevel(uid);
    const StationInstance* instance = _stationManager.FindInstance(uid);
    return instance ? instance->Level() : 0;
}

namespace {

class StationBonusesInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    // Bound to be made at the start, since its constructor does the first collecting and begins to
    // listen.
    void InstallBindings() override { Bind<StationBonusesManager>().AtStart(); }
};

}  // namespace

}  // namespace stations

SERVICE(stations::StationBonusesManager)
INSTALLER_OF("Game", stations::StationBonusesInstaller)
