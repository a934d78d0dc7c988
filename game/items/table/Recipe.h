#pragma once
#include "game/items/table/Ingredient.h"

#include <vector>

namespace items {

ENUM(RecipeClass, None, Items, Stations, Build)

struct StudyRequirement {
    ThingType Thing;
    int Amount = 0, Rare = 0;
    FIELDS(Thing, Amount, Rare)
};

// What a thing costs from its FromIndex-th piece on.
struct IncreasingIngredients {
    int FromIndex = 0;
    std::vector<Ingredient> Ingredients;
    FIELDS(FromIndex, Ingredients)
};

struct Recipe {
    std::string Uid, Icon;
    RecipeClass Kind = RecipeClass::None;
    int Level = 0;  // that the player needs
    Ingredient Result;
    std::vector<items::IncreasingIngredients> IncreasingIngredients;  // ascending; at least one
    bool IsVisible = true, IsComingSoon = false;
    int Order = 0;
    std::string Type;  // its tab
    std::vector<StudyRequirement> StudyRequirements;
    FIELDS(Uid, Icon, Kind, Level, Result, IncreasingIngredients, IsVisible, IsComingSoon, Order, Type,
           StudyRequirements)

    const std::vector<Ingredient>& Ingredients() const;  // for the next piece
    const std::vector<Ingredient>& GetIngredients(int alreadyBuild) const;
};

}  // namespace items
