#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

#include <functional>
#include <map>
#include <vector>

namespace craft {

class RecipeModel;

// Which variant of a recipe is chosen. Without a base recipe none is.
struct SelectedVariant {
    RecipeModel* BaseRecipe = nullptr;
    const std::vector<RecipeModel*>* Variants = nullptr;
    int CurrIdx = 0;

    RecipeModel* Variant() const;
    explicit operator bool() const { return BaseRecipe != nullptr; }
    bool operator==(const SelectedVariant& other) const {
        return BaseRecipe == other.BaseRecipe && (!BaseRecipe || CurrIdx == other.CurrIdx);
    }
};

class RecipesVariantState final : public engine::Implements<> {
public:
    const engine::Value<SelectedVariant>& Selected() const { return _selected; }
    const std::map<RecipeModel*, std::vector<RecipeModel*>>& BaseToVariants() const { return _baseRecipeToVariants; }
    const std::vector<RecipeModel*>* TryGetVariants(const RecipeModel& base) const;  // none if it has none

    void Add(RecipeModel& base, RecipeModel& variant) { _baseRecipeToVariants[&base].push_back(&variant); }
    void Select(RecipeModel& base, int index);
    void SelectVariant(int index);  // of the chosen recipe
    void Deselect() { _selected = SelectedVariant{}; }

private:
    engine::Value<SelectedVariant> _selected;
    std::map<RecipeModel*, std::vector<RecipeModel*>> _baseRecipeToVariants;
};

}  // namespace craft
