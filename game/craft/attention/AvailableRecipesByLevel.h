#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace craft {

class RecipeModel;

class AvailableRecipesByLevel final : public engine::Implements<> {
public:
    std::vector<RecipeModel*> GetRecipes(int /*level*/) const { return {}; }  // that need just this one
};

}  // namespace craft
