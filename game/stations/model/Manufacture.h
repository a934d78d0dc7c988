#pragma once

namespace stations {

struct StationRecipe;

// What makes things in a station. In all that the player can build it only knows the recipe that is chosen; when and how
// it is made is the station's own rule.
struct Manufacture {
    const StationRecipe* Recipe = nullptr;
};

}  // namespace stations
