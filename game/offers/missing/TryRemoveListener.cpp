/*
 * Decides how a request for things is answered. GetDifference compares the rows with what is held;
 * if nothing is missing, OnEnough runs at once. Otherwise the request fails directly where
 * ThingOffers is blocked, or goes on as ThingsOfferNeed with the missing rows, and the answer is
 * then up to its listener.
 */
#include "game/offers/missing/TryRemoveListener.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/ICoins.h"

#include <algorithm>
#include <map>

namespace offers {

TryRemoveListener::TryRemoveListener(items::TryRemoveItems& tryRemove, items::ThingsOfferNeed& thingsOfferNeed,
                                     items::PlayerBackpacksManager& backpacks, craft::ICraftStaminaManager& stamina,
                                     money::ICoins& coins)
    : _thingsOfferNeed(thingsOfferNeed), _backpacks(backpacks), _stamina(stamina), _coins(coins) {
    tryRemove.Listen(this, &TryRemoveListener::OnTryRemove);
}

void TryRemoveListener::OnTryRemove(const items::IngredientData& asked) {
    const items::IngredientData data = asked;  // an answer may destroy where it came from
    const auto missing = GetDifference(data);
    if (missing.empty())
        data.OnEnough();
    else if (app::BlockMechanicsService::IsBlocked(app::EMechanic::ThingOffers))
        data.OnNotEnough();
    else
        _thingsOfferNeed.Fire(data, missing);
}

std::vector<items::Ingredient> TryRemoveListener::GetDifference(const items::IngredientData& data) {
    // A given From replaces the inventory instead of adding to it. Stamina and coins are the
    // player's own in either case, as Held does not look for them there.
    const items::StackContainer& things = data.From ? *data.From : _backpacks.GetInventoryWithBags();
    std::vector<items::Ingredient> missing;
    std::map<std::string, int> left;  // by the rows before, where several ask for the same
    for (const items::Ingredient& each : data.Ingredients) {
        int& held = left.try_emplace(each.Thing.Uid, Held(each, things)).first->second;
        // With 5 held and rows of 3, 4 and 1 for the same uid, the first leaves 2, the second
        // falls to -2 and is reported so, and the third is reported as -1.
        held -= each.Amount;
        if (held >= 0) continue;
        missing.push_back({.Thing = each.Thing, .Item = each.Item, .Amount = held, .Durability = each.Durability});
        // The shortfall is already in its row; carried over, it would be counted again in the next
        // row of the same uid.
        held = 0;
    }
    return missing;
}
int TryRemoveListener::Held(const items::Ingredient& ingredient, const items::StackContainer& things) {
    const std::string& uid = ingredient.Thing.Uid;
    if (uid == "CraftStamina") return _stamina.GetCurrent();
    // Coins are kept as balances, not as stacks, so they are asked for before the container is
    // counted.
    if (money::CoinsOf(uid)) return _coins.Get(uid);
    return things.Count(ingredient.Thing);
}

}  // namespace offers

SERVICE(offers::TryRemoveListener)
