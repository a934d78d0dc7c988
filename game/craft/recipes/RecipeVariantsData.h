#pragma once
#include "game/framework/tables/Table.h"
#include "game/items/table/Recipe.h"

#include <string>
#include <vector>

namespace craft {

// What a variant doesn't tell is as in its recipe.
struct RecipeVariant {
    std::string Uid;
    std::vector<items::StudyRequirement> StudyRequirements;
    items::Ingredient Result;
    std::vector<items::IncreasingIngredients> IncreasingIngredients;
    FIELDS(Uid, StudyRequirements, Result, IncreasingIngredients)
};
struct RecipeVariantValue {
    std::string Uid;  // of the recipe
    std::vector<RecipeVariant> Variants;
    FIELDS(Uid, Variants)
};

// Which recipes come in several looks.
class RecipeVariantsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_recipes)
    const std::vector<RecipeVariant>* TryGetVariants(const std::string& recipe) const;  // none if it has none

private:
    std::vector<RecipeVariantValue> _recipes;
};

}  // namespace craft
