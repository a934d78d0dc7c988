#pragma once
// Whoever takes items from the player asks first whether he has them: fires TryRemoveItems, and takes them when
// OnEnough comes. What is missing the player may pay for, so it can come later; then less may be there than was asked
// for.

#include "engine/core/Signal.h"
#include "game/items/table/Ingredient.h"

#include <string>
#include <vector>

namespace items {

class StackContainer;

struct IngredientData {
    std::vector<Ingredient> Ingredients;
    const StackContainer* From = nullptr;  // his backpacks and bags, unless told otherwise
    engine::Callback<> OnEnough;           // the player has them, or has paid for the rest
    engine::Callback<> OnNotEnough;  // nothing is offered, or his dublons don't suffice; not when he closes the offer
    std::string Placement;
    std::string RecipeUid;  // for what they are taken
    bool StaminaStationRecipeWindow = false;
};

struct TryRemoveItems : engine::Signal<const IngredientData&> {};

// The offers that follow. Of what is missing the amounts are below 0: held less needed.
struct ThingsOfferNeed : engine::Signal<const IngredientData&, const std::vector<Ingredient>& /*missing*/> {};
struct KeyOfferNeed : engine::Signal<const IngredientData&> {};
struct BackpacksOfferNeed : engine::Signal<bool /*necessarily*/> {};
struct FoodOfferNeed : engine::Signal<std::string /*characteristic*/> {};

}  // namespace items
