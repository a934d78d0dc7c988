#pragma once
#include "engine/container/Container.h"

namespace stations {
class StationInstance;
}

namespace worldmap {

class StationUpgradeConditionsSaver;

// A station that has its levels already has met what they asked for. Nobody checks that.
class StationsInBuildingsUpgradeChecker final : public engine::Implements<> {
public:
    explicit StationsInBuildingsUpgradeChecker(StationUpgradeConditionsSaver& saver) : _saver(saver) {}
    void CheckAndCorrect(const stations::StationInstance& station) const;

private:
    StationUpgradeConditionsSaver& _saver;
};

}  // namespace worldmap
