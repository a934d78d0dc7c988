#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace craft {

class RecipeModel;
class RecipesState;

class AvailableRecipesByLevel final : public engine::Implements<> {
public:
    explicit AvailableRecipesByLevel(RecipesState& recipes) : _recipesState(recipes) {}
    std::vector<RecipeModel*> GetRecipes(int level) const;  // those that he can make from this level on

private:
    RecipesState& _recipesState;
};

}  // namespace craft
