#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace craft {
struct ICraftStaminaManager;
}
namespace items {
class PlayerBackpacksManager;
struct Ingredient;
}  // namespace items
namespace money {
struct ICoins;
}

namespace offers {

struct IngredientData;
struct ThingsOfferNeed;
struct TryRemoveItems;

// Answers TryRemoveItems: looks whether the player has what is asked for, and offers him what he hasn't. It takes
// nothing itself.
class TryRemoveListener final : public engine::Implements<> {
public:
    TryRemoveListener(TryRemoveItems& tryRemove, ThingsOfferNeed& thingsOfferNeed,
                      items::PlayerBackpacksManager& backpacks, craft::ICraftStaminaManager& stamina,
                      money::ICoins& coins);
    // What is missing, a row for each that falls short; its amount is below 0.
    std::vector<items::Ingredient> GetDifference(const std::vector<items::Ingredient>& ingredients);

private:
    void OnTryRemove(const IngredientData& data);
    int Held(const items::Ingredient& ingredient);

    ThingsOfferNeed& _thingsOfferNeed;
    items::PlayerBackpacksManager& _backpacks;
    craft::ICraftStaminaManager& _stamina;
    money::ICoins& _coins;
};

}  // namespace offers
