#pragma once
#include "engine/core/Fields.h"

#include <string>
#include <vector>

namespace world {

ENUM(LocationHouseType, Food, Armor, Weapon, Resources, Simple, None)

// What lies in houses of a kind.
struct HouseValue {
    LocationHouseType HouseType = LocationHouseType::Food;
    std::vector<std::string> HouseNames;  // those that can be of this kind, the best first
    std::vector<std::string> DropUids;
    FIELDS(HouseType, HouseNames, DropUids)
};

}  // namespace world
