#include "game/craft/attention/PossibleRecipesManager.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/save/SaveFlags.h"
#include "game/craft/crafting/CraftCounterService.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/recipes/RecipesVariantState.h"
#include "game/items/giving/GivingSignals.h"
#include "game/player/hud/HudSignals.h"
#include "game/player/levels/LevelSignals.h"

#include <algorithm>

namespace craft {
namespace {

// The story has opened it, and he has the level for it.
bool IsWithinReach(const RecipeModel& recipe, app::PlayerManager& players) {
    const app::PlayerJson* player = players.GetPlayerJson();
    return recipe.IsAvailable && recipe.IsLvlEnough((player ? player->Level : 0) + 1);
}

}  // namespace

PossibleRecipesManager::PossibleRecipesManager(RecipesState& recipes, RecipesVariantState& variants,
                                               app::PlayerManager& player, app::LevelUpSignal& levelUp,
                                               app::OnInterfaceInitialized& loaded)
    : _recipesState(recipes), _recipesVariantState(variants), _playerManager(player) {
    levelUp.Listen(this, [this](int) { CheckLevelRecipes(); });
    loaded.Listen(this, &PossibleRecipesManager::CheckLevelRecipes);
    _recipesState.OnRecipeUpdate().Listen(this, [this](RecipeModel& recipe) {
        if (recipe.DbValue->IsVisible) Check(recipe);
    });
}

void PossibleRecipesManager::CheckLevelRecipes() {
    for (const auto& [group, recipes] : _recipesState.GroupToVisibleRecipes())
        for (const RecipeModel* recipe : recipes) Check(*recipe);
}
void PossibleRecipesManager::Check(const RecipeModel& recipe) {
    const auto* variants = _recipesVariantState.TryGetVariants(recipe);
    const auto any = [&](bool RecipeModel::*flag) {
        return variants ? std::ranges::any_of(*variants, flag) : recipe.*flag;
    };
    const bool isPossible = app::SaveFlags::SandboxEnabled ||
                            (IsWithinReach(recipe, _playerManager) && any(&RecipeModel::IsStudied)) ||
                            any(&RecipeModel::IsAttentionRequired);
    if (isPossible)
        ProhibitedRecipes->erase(recipe.Uid);
    else
        ProhibitedRecipes->insert(recipe.Uid);
}

RecipeAttentionSystem::RecipeAttentionSystem(RecipesState& recipes, RecipesVariantState& variants,
                                             CraftCounterService& counter, app::PlayerManager& player,
                                             app::ItemsRefresh& itemsRefresh, app::LevelUpSignal& levelUp)
    : _recipesState(recipes), _recipesVariantState(variants), _craftCounterService(counter), _playerManager(player) {
    itemsRefresh.Listen(this, &RecipeAttentionSystem::Refresh);
    levelUp.Listen(this, [this](int) { Refresh(); });
    // A mark is such an update, too: it comes back here, where nothing changes then.
    _recipesState.OnRecipeUpdate().Listen(this, [this](RecipeModel&) { Refresh(); });
}

void RecipeAttentionSystem::Refresh() {
    for (const auto& [base, variants] : _recipesVariantState.BaseToVariants()) {
        bool any = false;
        for (RecipeModel* variant : variants) {
            const bool ready = !variant->IsStudied && IsWithinReach(*variant, _playerManager) &&
                               Util::IsEnough(_craftCounterService.GetStudyRequirements(*variant));
            _recipesState.SetAttention(*variant, ready);
            any |= ready;
        }
        _recipesState.SetAttention(*base, any);
    }
    _recipesState.SaveAll();
}

}  // namespace craft

SERVICE(craft::PossibleRecipesManager)
SERVICE(craft::RecipeAttentionSystem)
