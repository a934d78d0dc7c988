/*
 * Records a station's past upgrades as done conditions, one for each level from 2 up to its
 * present one.
 */
#include "game/worldmap/dormant/StationsInBuildingsUpgradeChecker.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/stations/model/StationInstance.h"
#include "game/worldmap/base/StationUpgradeConditionsSaver.h"

namespace worldmap {

void StationsInBuildingsUpgradeChecker::CheckAndCorrect(const stations::StationInstance& station) const {
    // Level 3 adds "upgrade.<name>.2" and "upgrade.<name>.3"; level 1 adds nothing.
    for (int level = 2; level <= station.Level(); ++level)
        _saver.AddDoneCondition(engine::Format("upgrade.{0}.{1}", station.Name(), level));
}

}  // namespace worldmap

SERVICE(worldmap::StationsInBuildingsUpgradeChecker)
