#include "game/craft/recipes/RecipesVariantState.h"

#include "engine/container/Service.h"
#include "game/craft/recipes/RecipeModel.h"

namespace craft {

RecipeModel* SelectedVariant::Variant() const {
    return Variants && CurrIdx < static_cast<int>(Variants->size()) ? (*Variants)[CurrIdx] : nullptr;
}

const std::vector<RecipeModel*>* RecipesVariantState::TryGetVariants(const RecipeModel& base) const {
    const auto found = _baseRecipeToVariants.find(const_cast<RecipeModel*>(&base));
    return found == _baseRecipeToVariants.end() ? nullptr : &found->second;
}

void RecipesVariantState::Select(RecipeModel& base, int index) {
    const auto* variants = TryGetVariants(base);
    if (variants && index >= 0 && index < static_cast<int>(variants->size()))
        _selected = SelectedVariant{&base, variants, index};
}
void RecipesVariantState::SelectVariant(int index) {
    if (_selected->BaseRecipe) Select(*_selected->BaseRecipe, index);
}

}  // namespace craft

SERVICE(craft::RecipesVariantState)
