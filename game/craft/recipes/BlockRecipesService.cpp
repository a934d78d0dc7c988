#include "game/craft/recipes/BlockRecipesService.h"

#include "engine/container/Service.h"
#include "game/craft/recipes/RecipesState.h"

namespace craft {

void BlockRecipesService::Unblock(const std::vector<std::string>& recipes) {
    for (const std::string& recipe : recipes) _recipesState.SetBlocked(recipe, false);
}

}  // namespace craft

SERVICE(craft::BlockRecipesService)
