#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <set>
#include <string>

namespace app {
class PlayerManager;
struct ItemsRefresh;
struct LevelUpSignal;
struct OnInterfaceInitialized;
}  // namespace app

namespace craft {

class CraftCounterService;
class RecipeModel;
class RecipesState;
class RecipesVariantState;

// Which recipes the player can neither make nor study yet: the list shows them pale.
class PossibleRecipesManager final : public engine::Implements<> {
public:
    PossibleRecipesManager(RecipesState& recipes, RecipesVariantState& variants, app::PlayerManager& player,
                           app::LevelUpSignal& levelUp, app::OnInterfaceInitialized& loaded);
    static bool IsProhibited(const std::string& recipe) { return ProhibitedRecipes->contains(recipe); }

private:
    void CheckLevelRecipes();
    void Check(const RecipeModel& recipe);
    static inline engine::Global<std::set<std::string>> ProhibitedRecipes{{}, engine::Renew::WithScene};

    RecipesState& _recipesState;
    RecipesVariantState& _recipesVariantState;
    app::PlayerManager& _playerManager;
};

// Puts a red mark on each variant that could be studied now, and on its recipe.
class RecipeAttentionSystem final : public engine::Implements<> {
public:
    RecipeAttentionSystem(RecipesState& recipes, RecipesVariantState& variants, CraftCounterService& counter,
                          app::PlayerManager& player, app::ItemsRefresh& itemsRefresh, app::LevelUpSignal& levelUp);

private:
    void Refresh();
    RecipesState& _recipesState;
    RecipesVariantState& _recipesVariantState;
    CraftCounterService& _craftCounterService;
    app::PlayerManager& _playerManager;
};

}  // namespace craft
