#pragma once
#include "engine/core/Life.h"
#include "game/items/table/Ingredient.h"

#include <string>
#include <vector>

namespace craft {

// What a station's recipe lacks, and what the rest costs.
struct StationRecipeNotEnoughResValue {
    engine::Callback<> OnDublons;
    int DublonsCost = 0;
    std::string RecipeUid;
    std::vector<items::Ingredient> Ingredients;  // the missing ones
    bool IsInChests = false;                     // some of them
};

}  // namespace craft
