/*
 * Links statistics events to the conditions that station upgrades list. OnHappened stores the key
 * of an event that some upgrade asks for, and the two queries compare an upgrade's keys with the
 * stored ones. Progress lives in the saver alone, so upgrades that share a key are served by one
 * record. Both queries look up their upgrade through Find.
 */
#include "game/worldmap/base/StationUpgradeConditionsManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/stations/model/Stations.h"
#include "game/worldmap/base/StationUpgradeConditionsSaver.h"

#include <algorithm>

namespace worldmap {

using stations::ConditionUpgrade, stations::Station, stations::StationUpgrade;

StationUpgradeConditionsManager::StationUpgradeConditionsManager(app::StatisticsHappened& happened,
                                                                 stations::Stations& stations,
                                                                 StationUpgradeConditionsSaver& saver)
    : _happened(happened), _stations(stations), _saver(saver) {
    _happened.Listen(this, &StationUpgradeConditionsManager::OnHappened);
}
// The signal still holds a listener that points to this object, so it has to be taken off before
// the object goes.
void StationUpgradeConditionsManager::Dispose() { _happened.Unlisten(this); }

// Stops at the first upgrade that asks for the key: only the key is stored, so further matches
// would add nothing. Keys that no upgrade asks for are dropped. The station's present level plays
// no part, so an event counts for later levels too.
void StationUpgradeConditionsManager::OnHappened(const std::string& key, int) {
    for (const Station& station : _stations.List)
        for (const StationUpgrade& upgrade : station.Upgrades)
            if (engine::FindBy(upgrade.Conditions, &ConditionUpgrade::ConditionKey, key))
                return _saver.AddDoneCondition(key);
}

const StationUpgrade* StationUpgradeConditionsManager::Find(const std::string& station, int level) const {
    const Station* row = _stations.Find(station);
    const StationUpgrade* upgrade = row ? engine::FindBy(row->Upgrades, &StationUpgrade::Level, level) : nullptr;
    // The station is tested first because the second message reads the size of its upgrade list.
    if (!row)
        engine::LogError("Это не станция " + station + "!");
    else if (!upgrade)
        engine::LogError(engine::Format("Уровень {0} отсутствует в апргрейдах {1}!", level, row->Upgrades.size()));
    return upgrade;
}
bool StationUpgradeConditionsManager::IsConditionsDone(const std::string& station, int level) const {
    // Level 1 of a known station is done without a look at its upgrades, so no missing entry is
    // logged. An unknown station goes on to Find, is logged and gives false.
    if (level == 1 && _stations.Find(station)) return true;
    const StationUpgrade* upgrade = Find(station, level);
    // An upgrade without conditions is done, since all_of is true for an empty list. With two
    // conditions and one stored key the answer is false.
    return upgrade && std::ranges::all_of(upgrade->Conditions, [this](const ConditionUpgrade& each) {
               return _saver.Contains(each.ConditionKey);
           });
}
std::vector<ConditionViewValue> StationUpgradeConditionsManager::GetConditionsForView(const std::string& station,
                                                                                      int level) const {
    // Rows keep the order of the upgrade's conditions. The list is empty both for a missing
    // upgrade and for one that asks for nothing, and level 1 has no exception here.
    std::vector<ConditionViewValue> rows;
    if (const StationUpgrade* upgrade = Find(station, level))
        for (const ConditionUpgrade& each : upgrade->Conditions)
            rows.push_back({each.Localization, _saver.Contains(each.ConditionKey)});
    return rows;
}

}  // namespace worldmap

SERVICE(worldmap::StationUpgradeConditionsManager)
