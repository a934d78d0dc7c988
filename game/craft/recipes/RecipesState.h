#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"
#include "game/craft/recipes/RecipeModel.h"

#include <deque>
#include <map>
#include <string>
#include <vector>

namespace items {
class Items;
}

namespace craft {

class RecipeSaveService;
class RecipeVariantsData;
class RecipesVariantState;
struct RecipeVariant;

// All recipes as this player has them, and which one is chosen. The craft window opens on that one.
class RecipesState final : public engine::Implements<> {
public:
    RecipesState(items::Items& items, RecipeVariantsData& variants, RecipeSaveService& saves,
                 RecipesVariantState& variantState);

    // The listed recipes by tab, in their order, and how many of each tab bear a red mark.
    const std::map<std::string, std::vector<RecipeModel*>>& GroupToVisibleRecipes() const { return _groups; }
    const std::map<std::string, int>& GroupToAttentionRequired() const { return _attention; }
    RecipeModel* GetRecipe(const std::string& recipe);  // also one that isn't listed; none for an unknown one
    RecipeModel* GetRecipeByResult(const std::string& item);

    // Of a recipe with variants the first studied one is chosen: RecipesVariantState tells it, and SelectedRecipe is
    // none.
    RecipeModel* TrySelectRecipe(const std::string& recipe) { return Select(GetRecipe(recipe)); }
    RecipeModel* TrySelectRecipeByResult(const std::string& item) { return Select(GetRecipeByResult(item)); }
    void Deselect();
    RecipeModel* SelectedRecipe() const { return _selectedRecipe; }
    const engine::Value<RecipeModel*>& OnSelectRecipe() const { return _selectedRecipe; }

    const engine::Stream<RecipeModel&>& OnRecipeUpdate() const { return _onRecipeUpdate; }
    void SetBlocked(const std::string& recipe, bool isBlocked);  // with its variants
    void SetStudied(RecipeModel& recipe, bool isStudied);
    void SetAttention(RecipeModel& recipe, bool isRequired);
    void SaveAll();

private:
    RecipeModel& Create(const items::Recipe& row, int index);
    RecipeModel& Create(const items::Recipe& base, int index, const RecipeVariant& variant);
    template <class P>
    RecipeModel* Find(P fits);
    RecipeModel* Select(RecipeModel* recipe);
    void Update(RecipeModel& recipe);

    items::Items& _items;
    RecipeSaveService& _saves;
    RecipesVariantState& _variantState;
    std::deque<RecipeModel> _recipes;
    std::deque<items::Recipe> _variantRows;
    std::map<std::string, std::vector<RecipeModel*>> _groups;
    std::map<std::string, int> _attention;
    engine::Value<RecipeModel*> _selectedRecipe;
    engine::Stream<RecipeModel&> _onRecipeUpdate;
};

}  // namespace craft
