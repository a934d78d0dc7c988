/*
 * Decides whether a blueprint still has something to teach, opens the craft window on it, and
 * carries out the study. A blueprint's uid is first turned into a recipe's uid; if that recipe has
 * variants, they are looked at instead of the recipe itself. Study takes the price, then marks the
 * recipe and tells the listeners.
 */
#include "game/craft/study/RecipeStudyService.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/craft/crafting/CraftCounterService.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/recipes/RecipesVariantState.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace craft {

class CraftMainWindowManager;

// The recipe itself, or a colour of it.
bool RecipeStudyService::IsToStudy(const std::string& blueprint) {
    const RecipeModel* recipe = _recipesState.GetRecipe(Util::GetRecipeUid(blueprint));
    const auto* variants = recipe ? _recipesVariantState.TryGetVariants(*recipe) : nullptr;
    // An unknown recipe gives false. With variants, one that isn't studied is enough for true.
    return variants ? !std::ranges::all_of(*variants, &RecipeModel::IsStudied) : recipe && !recipe->IsStudied;
}

// Opens the craft window on the variant that can be studied now, else on the last one that is still to learn.
void RecipeStudyService::OpenStudyWindow(const std::string& blueprint) {
    const std::string uid = Util::GetRecipeUid(blueprint);
    RecipeModel* recipe = _recipesState.GetRecipe(uid);
    if (const auto* variants = recipe ? _recipesVariantState.TryGetVariants(*recipe) : nullptr) {
        int index = -1;
        for (int i = 0; i < static_cast<int>(variants->size()); ++i) {
            if ((*variants)[i]->IsAttentionRequired) {
                index = i;
                break;
            }
            // No break here, so a later variant can replace this one. If the last two of three are
            // unstudied and none requires attention, index ends at 2; if the second requires
            // attention, the loop stops at 1.
            if (!(*variants)[i]->IsStudied) index = i;
        }
        _recipesVariantState.Select(*recipe, index);
    } else {
        _recipesState.TrySelectRecipe(uid);
    }
    // The window gets the uid of the base recipe even if a variant was chosen; the variant is
    // passed on through Select alone.
    _windowsController.Window<CraftMainWindowManager, CraftOpenValue>().Fire({.Recipe = uid});
}

void RecipeStudyService::Study(RecipeModel& recipe) {
    // Checked as a whole before anything is removed, so a study that can't be paid in full costs
    // nothing.
    if (recipe.IsStudied || !Util::IsEnough(_craftCounterService.GetStudyRequirements(recipe))) return;
    for (const items::StudyRequirement& each : recipe.DbValue->StudyRequirements)
        _playerBackpacksManager.GetInventoryWithBags().Remove(each.Thing, each.Amount);
    _analyticsRaft.SendRecipeStudied(recipe.Uid);
    _recipesState.SetStudied(recipe, true);
    // Comes last, when the items are gone and the recipe is marked, so that listeners see both
    // changes.
    _itemsRefresh.Fire();
}

}  // namespace craft

SERVICE(craft::RecipeStudyService)
