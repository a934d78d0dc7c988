#include "game/craft/recipes/RecipesState.h"

#include "engine/container/Service.h"
#include "game/app/save/SaveFlags.h"
#include "game/craft/recipes/RecipeSaveService.h"
#include "game/craft/recipes/RecipeVariantsData.h"
#include "game/craft/recipes/RecipesVariantState.h"
#include "game/items/table/Items.h"

#include <algorithm>

namespace craft {

RecipesState::RecipesState(items::Items& items, RecipeVariantsData& variants, RecipeSaveService& saves,
                           RecipesVariantState& variantState)
    : _items(items), _saves(saves), _variantState(variantState) {
    int index = 0;
    for (const items::Recipe& row : _items.Recipes) {
        RecipeModel& recipe = Create(row, index);
        if (const auto* looks = variants.TryGetVariants(row.Uid))
            for (const RecipeVariant& look : *looks) {
                RecipeModel& variant = Create(row, index, look);
                variant.IsAvailable |= recipe.IsAvailable;  // a new look of what the story has opened long ago
                _variantState.Add(recipe, variant);
            }
        ++index;
        if (!row.IsVisible) continue;
        _groups[row.Type].push_back(&recipe);
        _attention[row.Type] += recipe.IsAttentionRequired;
    }
    for (auto& [group, recipes] : _groups)
        std::ranges::sort(recipes, [](const RecipeModel* a, const RecipeModel* b) { return *a < *b; });
}

RecipeModel& RecipesState::Create(const items::Recipe& row, int index) {
    RecipeModel& recipe = _recipes.emplace_back();
    recipe.DbValue = &row;
    recipe.Uid = row.Uid;
    recipe.DbIdx = index;
    recipe.OnlyForIsland = row.Type == "Production" || row.Type == "Zude" || row.Type == "Props";
    recipe.OnlyForLocation = row.Type == "Extended";
    recipe.IsStudied = app::SaveFlags::SandboxEnabled || row.StudyRequirements.empty();
    if (const RecipeSaveValue* saved = _saves.TryGet(row.Uid)) {
        recipe.IsStudied = saved->IsStudied;
        recipe.IsAvailable = saved->IsAvailable;
        recipe.IsAttentionRequired = saved->IsAttentionRequired;
    }
    return recipe;
}

RecipeModel& RecipesState::Create(const items::Recipe& base, int index, const RecipeVariant& variant) {
    items::Recipe& row = _variantRows.emplace_back(base);
    row.Uid = variant.Uid;
    row.IsVisible = false;
    row.Order = 0;
    if (!variant.StudyRequirements.empty()) row.StudyRequirements = variant.StudyRequirements;
    if (!variant.Result.Thing.Uid.empty()) {
        row.Result = variant.Result;
        row.Result.Item = _items.Get(row.Result.Thing);
    }
    if (!variant.IncreasingIngredients.empty() && !variant.IncreasingIngredients.front().Ingredients.empty()) {
        row.IncreasingIngredients = variant.IncreasingIngredients;
        for (auto& step : row.IncreasingIngredients)
            for (items::Ingredient& each : step.Ingredients) each.Item = _items.Get(each.Thing);
    }
    return Create(row, index);
}

// --- Found ---

template <class P>
RecipeModel* RecipesState::Find(P fits) {
    for (const bool listed : {true, false})
        for (RecipeModel& recipe : _recipes)
            if (recipe.DbValue->IsVisible == listed && fits(recipe)) return &recipe;
    return nullptr;
}
RecipeModel* RecipesState::GetRecipe(const std::string& recipe) {
    return Find([&](const RecipeModel& each) { return each.Uid == recipe; });
}
RecipeModel* RecipesState::GetRecipeByResult(const std::string& item) {
    return Find([&](const RecipeModel& each) { return each.DbValue->Result.Thing.Uid == item; });
}

// --- Chosen ---

RecipeModel* RecipesState::Select(RecipeModel* recipe) {
    if (!recipe) return nullptr;
    if (const auto* variants = _variantState.TryGetVariants(*recipe)) {
        _selectedRecipe = nullptr;
        const auto studied = std::ranges::find_if(*variants, &RecipeModel::IsStudied);
        _variantState.Select(*recipe, studied == variants->end() ? 0 : static_cast<int>(studied - variants->begin()));
    } else {
        _variantState.Deselect();
        _selectedRecipe = recipe;
    }
    return recipe;
}
void RecipesState::Deselect() {
    _selectedRecipe = nullptr;
    _variantState.Deselect();
}

// --- Changed ---

void RecipesState::SetBlocked(const std::string& recipe, bool isBlocked) {
    RecipeModel* base = GetRecipe(recipe);
    if (!base) return;
    auto set = [&](RecipeModel& each) {  // each by its own flag: an update may have added a variant
        if (std::exchange(each.IsAvailable, !isBlocked) == isBlocked) Update(each);
    };
    set(*base);
    if (const auto* variants = _variantState.TryGetVariants(*base))
        for (RecipeModel* variant : *variants) set(*variant);
    SaveAll();
}
void RecipesState::SetStudied(RecipeModel& recipe, bool isStudied) {
    if (std::exchange(recipe.IsStudied, isStudied) == isStudied) return;
    Update(recipe);
    SaveAll();
}
void RecipesState::SetAttention(RecipeModel& recipe, bool isRequired) {
    if (std::exchange(recipe.IsAttentionRequired, isRequired) == isRequired) return;
    if (recipe.DbValue->IsVisible) _attention[recipe.DbValue->Type] += isRequired ? 1 : -1;
    Update(recipe);
}
void RecipesState::Update(RecipeModel& recipe) {
    _saves.Set(recipe);
    _onRecipeUpdate.Fire(recipe);
}
void RecipesState::SaveAll() { _saves.Save(); }

}  // namespace craft

SERVICE(craft::RecipesState)
