#pragma once
#include "engine/container/Container.h"
#include "game/app/save/SavedRecord.h"
#include "game/craft/found/IWorldRecipes.h"

#include <vector>

namespace craft {

class RecipeAddWindowManager;

struct FoundRecipe {  // as older versions kept it
    std::string Uid;
    FIELDS(Uid)
    bool FromText(std::string_view json) { return engine::FromJson(json, *this); }
};

struct WorldRecipesSaveValue {
    std::vector<std::string> Uids;  // of the recipe items, in the order in which they were found
    void Describe(engine::Fields& fields) {
        fields.Field("Uids", Uids);
        if (!fields.Reading()) return;
        std::vector<FoundRecipe> old;
        fields.Field("List", old);
        for (FoundRecipe& each : old) Uids.push_back(std::move(each.Uid));
    }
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
