#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace craft {
struct ICraftStaminaManager;
}
namespace items {
class PlayerBackpacksManager;
class StackContainer;
struct Ingredient;
struct IngredientData;
struct ThingsOfferNeed;
struct TryRemoveItems;
}  // namespace items
namespace money {
struct ICoins;
}

namespace offers {

// Answers TryRemoveItems: looks whether the player has what is asked for, and offers him what he hasn't. It takes
// nothing itself.
class TryRemoveListener final : public engine::Implements<> {
public:
    TryRemoveListener(items::TryRemoveItems& tryRemove, items::ThingsOfferNeed& thingsOfferNeed,
                      items::PlayerBackpacksManager& backpacks, craft::ICraftStaminaManager& stamina,
                      money::ICoins& coins);

private:
    void OnTryRemove(const items::IngredientData& data);
    // What is missing, a row for each that falls short; its amount is below 0.
    std::vector<items::Ingredient> GetDifference(const items::IngredientData& data);
    int Held(const items::Ingredient& ingredient, const items::StackContainer& things);

    items::ThingsOfferNeed& _thingsOfferNeed;
    items::PlayerBackpacksManager& _backpacks;
    craft::ICraftStaminaManager& _stamina;
    money::ICoins& _coins;
};

}  // namespace offers
