#pragma once
#include "engine/container/Container.h"

#include <string>

namespace craft {

class RecipeModel;

class RecipesState final : public engine::Implements<> {
public:
    // None for an unknown recipe.
    RecipeModel* TrySelectRecipe(const std::string& /*uid*/) { return nullptr; }
};

}  // namespace craft
