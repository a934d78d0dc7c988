#pragma once
#include "game/stations/model/Station.h"

#include <string>

namespace engine {
class Random;
}

namespace craft {

// What the player has learned shows now and then: a recipe gives twice as much, or takes nothing but strength. It is
// drawn anew for each time, on a copy of the recipe.
struct StationRecipeModifier {
    static stations::StationRecipe Modify(const std::string& station, stations::StationRecipe recipe,
                                          engine::Random& random);
};

}  // namespace craft
