#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/craft/found/IWorldRecipes.h"

#include <vector>

namespace craft {

class RecipeAddWindowManager;

struct WorldRecipesSaveValue {
    std::vector<std::string> Uids;  // of the recipe items, in the order in which they were found
    FIELDS(Uids)
    bool operator==(const WorldRecipesSaveValue&) const = default;
};

struct WorldRecipesManagerNeeds {
    using FromContainer = void;
    WorldRecipesAddRecipe& _addRecipe;
    RecipeAddWindowManager& _recipeAddWindowManager;
    app::SavedRecord<WorldRecipesSaveValue, "open.world.recipes"> _saved;
};

class WorldRecipesManager final : public engine::Implements<IWorldRecipes>, WorldRecipesManagerNeeds {
public:
    explicit WorldRecipesManager(WorldRecipesManagerNeeds needs);
    bool IsRecipeOpened(const std::string& recipeItem) override;
    bool IsRecipeOpenedForItem(const std::string& item) override { return IsRecipeOpened("Recipe_" + item); }

private:
    void OnAddRecipe(const std::string& recipeItem);
};

}  // namespace craft
