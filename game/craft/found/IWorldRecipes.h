#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace craft {

// The player found a recipe, an item "Recipe_" + what it teaches. He never keeps it: who would give it to him fires
// this instead.
struct WorldRecipesAddRecipe : engine::Signal<std::string /*item*/> {};

// Which recipes he has found.
struct IWorldRecipes {
    virtual ~IWorldRecipes() = default;
    virtual bool IsRecipeOpened(const std::string& recipeItem) = 0;
    virtual bool IsRecipeOpenedForItem(const std::string& item) = 0;  // by the thing that the recipe makes
};

}  // namespace craft
