#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace craft {
struct ICraftStaminaManager;
}
namespace items {
struct Ingredient;
class PlayerBackpacksManager;
}  // namespace items

namespace offers {

struct ICoins;
struct IngredientData;
struct ThingsOfferNeed;
struct TryRemoveItems;

// Answers TryRemoveItems: looks whether the player has what is asked for, and offers him what he hasn't. It takes
// nothing itself.
class TryRemoveListener final : public engine::Implements<> {
public:
    TryRemoveListener(TryRemoveItems& tryRemove, ThingsOfferNeed& thingsOfferNeed,
                      items::PlayerBackpacksManager& backpacks, craft::ICraftStaminaManager& stamina, ICoins& coins);
    // What is missing, a row for each that falls short; its amount is below 0.
    std::vector<items::Ingredient> GetDifference(const std::vector<items::Ingredient>& ingredients);

private:
    void OnTryRemove(const IngredientData& data);
    int Held(const items::Ingredient& ingredient);

    ThingsOfferNeed& _thingsOfferNeed;
    items::PlayerBackpacksManager& _backpacks;
    craft::ICraftStaminaManager& _stamina;
    ICoins& _coins;
};

}  // namespace offers
