#include "game/craft/recipes/RecipeVariantsData.h"

#include <algorithm>

namespace craft {

const std::vector<RecipeVariant>* RecipeVariantsData::TryGetVariants(const std::string& recipe) const {
    const auto found = std::ranges::find(_recipes, recipe, &RecipeVariantValue::Uid);
    return found != _recipes.end() && !found->Variants.empty() ? &found->Variants : nullptr;
}

}  // namespace craft

TABLE(craft::RecipeVariantsData, "RecipeVariantsData")
