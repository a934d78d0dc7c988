#pragma once
#include "engine/container/Container.h"

#include <string>

namespace craft {

class RecipeModel;

// All recipes as this player has them, and which one is chosen. The craft window opens on that one.
class RecipesState final : public engine::Implements<> {
public:
    // None, and no change, for an unknown one.
    RecipeModel* TrySelectRecipe(const std::string& /*recipe*/) { return nullptr; }
    RecipeModel* TrySelectRecipeByResult(const std::string& /*item*/) { return nullptr; }
};

}  // namespace craft
