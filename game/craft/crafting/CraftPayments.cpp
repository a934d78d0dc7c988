#include "game/craft/crafting/CraftPayments.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/craft/recipes/Util.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Recipe.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/offers/missing/ThingsInDublons.h"

#include <algorithm>

namespace craft {
namespace {

std::string PlacementOf(const items::Recipe& recipe) { return "craft." + recipe.Type + "." + recipe.Uid; }

}  // namespace

CraftPrice::CraftPrice(const items::Recipe& recipe) : Recipe(&recipe) {
    if (Util::IsTutorialFreeBuild(recipe.Result.Thing.Uid)) return;
    std::ranges::copy_if(recipe.Ingredients(), std::back_inserter(Ingredients), &items::Ingredient::Item);
}

void ACraftPayment::TakeHeld(const CraftPrice& price, const std::string& placement) {
    const items::StackContainer& inventory = _playerBackpacksManager.GetInventoryWithBags();
    for (const items::Ingredient& each : price.Ingredients) {
        const std::string& uid = each.Thing.Uid;
        if (const auto coins = money::CoinsOf(uid)) {
            const int held = std::min(each.Amount, _coins.Get(uid));
            if (held > 0) _coinsSub.Fire({.Type = *coins, .Quantity = held, .Placement = placement + "_" + uid});
            continue;
        }
        const int held = std::min(each.Amount, inventory.Count(each.Thing));
        if (held == 0) continue;
        inventory.Remove(each.Thing, held);
        _analyticsRaft.ResourcesSpend(placement, uid, price.Recipe->Result.Thing.Uid, held);
    }
    _dataService.Save();
    _itemsRefresh.Fire();
}

bool CraftIngredientsSpendService::CanPay(const CraftPrice& price) const {
    const items::StackContainer& inventory = _playerBackpacksManager.GetInventoryWithBags();
    return std::ranges::all_of(price.Ingredients, [&](const items::Ingredient& each) {
        return each.Amount <=
               (money::CoinsOf(each.Thing.Uid) ? _coins.Get(each.Thing.Uid) : inventory.Count(each.Thing));
    });
}
void CraftIngredientsSpendService::TryRemoveResources(const CraftPrice& price, engine::Callback<> onEnough) {
    _tryRemoveItems.Fire({.Ingredients = price.Ingredients,
                          .OnEnough = std::move(onEnough),
                          .Placement = "buy.ingridients.craft",
                          .RecipeUid = price.Recipe->Uid});
}
void CraftIngredientsSpendService::Spend(const CraftPrice& price, engine::Callback<const std::string&> onPaid,
                                         engine::Callback<>) {
    TakeHeld(price, "craft");
    onPaid("craft_regular");
}

bool CraftHardCurrencySpendService::CanPay(const CraftPrice& price) const {
    return price.Ingredients.empty() || _thingsInDublons.IsDublonsEnough(price.Ingredients);
}
void CraftHardCurrencySpendService::TryRemoveResources(const CraftPrice& price, engine::Callback<> onEnough) {
    if (_thingsInDublons.IsDublonsEnough(price.Ingredients)) return onEnough();
    // The pack of dublons that he buys then may still be too small.
    _thingsInDublons.BuyInstantly(price.Ingredients, onEnough, "craft",
                                  {this, [this, price, onEnough] { TryRemoveResources(price, onEnough); }});
}
void CraftHardCurrencySpendService::Spend(const CraftPrice& price, engine::Callback<const std::string&> onPaid,
                                          engine::Callback<> onBought) {
    const std::string placement = PlacementOf(*price.Recipe);
    const int cost = _thingsInDublons.GetCost(price.Ingredients);  // while he still has the rest
    TakeHeld(price, placement);
    _thingsInDublons.Pay(cost, {this, [onPaid] { onPaid("craft_dublon"); }}, placement, std::move(onBought));
}

void VideoSpendService::Spend(const CraftPrice& price, engine::Callback<const std::string&> onPaid,
                              engine::Callback<>) {
    TakeHeld(price, PlacementOf(*price.Recipe));
    onPaid("craft_video");
}

}  // namespace craft

SERVICE(craft::CraftIngredientsSpendService)
SERVICE(craft::CraftHardCurrencySpendService)
SERVICE(craft::VideoSpendService)
