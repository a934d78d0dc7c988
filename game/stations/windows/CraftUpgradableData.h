#pragma once
#include <string>

namespace stations {

// What the stations' window shows when it opens, beside the current station.
struct CraftUpgradableData {
    std::string StationUid;  // its kind, which is the uid of its panel
    std::string Recept;      // that is chosen at once; maybe none
};

}  // namespace stations
