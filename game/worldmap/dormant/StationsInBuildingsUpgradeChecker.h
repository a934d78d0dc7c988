#pragma once
#include "engine/container/Container.h"

namespace stations {
class StationInstance;
}

namespace worldmap {

class StationUpgradeConditionsSaver;

// Marks what a station's levels have asked for as done, since the station has them already. Nobody calls it.
class StationsInBuildingsUpgradeChecker final : public engine::Implements<> {
public:
    explicit StationsInBuildingsUpgradeChecker(StationUpgradeConditionsSaver& saver) : _saver(saver) {}
    void CheckAndCorrect(const stations::StationInstance& station) const;

private:
    StationUpgradeConditionsSaver& _saver;
};

}  // namespace worldmap
