#include "game/craft/found/WorldRecipesManager.h"

#include "engine/container/Service.h"
#include "game/craft/found/RecipeAddWindowManager.h"
#include "game/craft/recipes/Util.h"

#include <algorithm>

namespace craft {

WorldRecipesManager::WorldRecipesManager(WorldRecipesManagerNeeds needs) : WorldRecipesManagerNeeds(needs) {
    _addRecipe.Listen(this, &WorldRecipesManager::OnAddRecipe);
}
bool WorldRecipesManager::IsRecipeOpened(const std::string& recipeItem) {
    return std::ranges::count(_saved->Uids, recipeItem) > 0;
}
void WorldRecipesManager::OnAddRecipe(const std::string& recipeItem) {
    if (IsRecipeOpened(recipeItem)) return;
    _saved->Uids.push_back(recipeItem);
    _saved.Save();
    _recipeAddWindowManager.Show(Util::GetRecipeUid(recipeItem));
}

}  // namespace craft

SERVICE(craft::WorldRecipesManager)
