#include "game/craft/attention/AvailableRecipesByLevel.h"

#include "engine/container/Service.h"
#include "game/craft/recipes/RecipesState.h"

namespace craft {

std::vector<RecipeModel*> AvailableRecipesByLevel::GetRecipes(int level) const {
    std::vector<RecipeModel*> found;
    for (const auto& [group, recipes] : _recipesState.GroupToVisibleRecipes())
        for (RecipeModel* recipe : recipes)
            if (recipe->IsAvailable && recipe->DbValue->Level == level) found.push_back(recipe);
    return found;
}

}  // namespace craft

SERVICE(craft::AvailableRecipesByLevel)
