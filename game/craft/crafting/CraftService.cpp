#include "game/craft/crafting/CraftService.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/craft/crafting/CraftCounterService.h"
#include "game/craft/crafting/CraftDelivery.h"
#include "game/craft/recipes/Util.h"
#include "game/items/table/Recipe.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/LevelSignals.h"
#include "game/ui/alerts/AlertSignals.h"

#include <memory>

namespace craft {

void CraftService::Craft(const items::Recipe& recipe, ICraftResourceSpendService& payment, engine::Callback<> onCrafted,
                         engine::Callback<> onNoSpace) {
    CraftState::IsHardCurrencyCraft = &payment == &*_hardCurrency;
    if (!recipe.Result.Item) return;
    // Where no pieces are kept nobody would see it again.
    if (Util::IsForGround(*recipe.Result.Item) && !building::ExtendBuildManager::IsOnGround())
        return _alertsShow.Fire("CantBuildHere");
    payment.TryRemoveResources(CraftPrice(recipe), {this, [this, &recipe, &payment, onCrafted, onNoSpace] {
                                                        if (Util::IsBuilding(*recipe.Result.Item))
                                                            DeliverPieces(recipe, payment, true);
                                                        else
                                                            DeliverThing(recipe, payment, onCrafted, onNoSpace);
                                                    }});
}

void CraftService::DeliverThing(const items::Recipe& recipe, ICraftResourceSpendService& payment,
                                engine::Callback<> onCrafted, engine::Callback<> onNoSpace) {
    const int amount = _craftCounterService.GetCraftResultAmount(recipe, payment.IsForHardCurrency());
    const CraftPrice price(recipe);
    auto pay = [this, &recipe, &payment, amount, price, onCrafted] {
        if (payment.IsForHardCurrency()) CraftState::OpenUid = CraftOpenValue{recipe.Type, recipe.Uid};
        payment.Spend(price,
                      {this,
                       [this, &recipe, amount, onCrafted](const std::string& name) {
                           Complete(recipe, amount, name);
                           onCrafted();
                       }},
                      {});
    };
    const bool fitsOncePaid = _craftItemService.HasRoom(recipe.Result, amount, price.Ingredients);
    if (!fitsOncePaid || payment.SendsRestToMail() || _craftItemService.HasRoom(recipe.Result, amount, {}))
        return _craftItemService.Craft(recipe.Result, amount, payment.SendsRestToMail(), {this, pay},
                                       std::move(onNoSpace));
    pay();  // his payment empties a cell for what is made
    _craftItemService.Craft(recipe.Result, amount, true, {}, {});
}
bool CraftService::HasRoomFor(const items::Recipe& recipe) const {
    return Util::IsBuilding(*recipe.Result.Item) ||
           _craftItemService.HasRoom(recipe.Result, _craftCounterService.GetCraftResultAmount(recipe, true),
                                     CraftPrice(recipe).Ingredients);
}

void CraftService::DeliverPieces(const items::Recipe& recipe, ICraftResourceSpendService& payment, bool withPosSearch) {
    const int amount = _craftCounterService.GetCraftResultAmount(recipe, payment.IsForHardCurrency());
    auto next = std::make_shared<CraftPrice>(recipe);
    auto pay = [this, &recipe, &payment, amount, next] {
        payment.Spend(*next,
                      {this, [this, &recipe, amount](const std::string& name) { Complete(recipe, amount, name); }},
                      {this, [this, &recipe, &payment] { DeliverPieces(recipe, payment, false); }});
        *next = CraftPrice(recipe);
    };
    auto canPay = [this, &recipe, &payment, next] {
        if (payment.CanPay(*next)) return true;
        payment.TryRemoveResources(*next, {this, [this, &recipe, &payment] { DeliverPieces(recipe, payment, false); }});
        return false;
    };
    const items::Item& piece = *recipe.Result.Item;
    if (piece.Kind == items::ThingClass::Build)
        _craftBuildingService.Craft(recipe.Result, amount, recipe.Uid, withPosSearch, {this, pay}, canPay);
    else
        _craftExtendBuildingService.Craft(piece.Uid.Uid, {this, pay}, canPay);
}

void CraftService::Complete(const items::Recipe& recipe, int amount, const std::string& payment) {
    using items::RecipeClass, player::ExpType;
    // The first fire isn't one any more: it has ended its step.
    const bool isGift = Util::IsTutorialFreeBuild(recipe.Result.Thing.Uid);
    if (recipe.Kind == RecipeClass::Items) _addExperience.Fire(ExpType::Craft);
    if (recipe.Kind == RecipeClass::Stations && !isGift) _addExperience.Fire(ExpType::Station);
    if (recipe.Kind == RecipeClass::Build) _addExperience.Fire(ExpType::Building);
    _analyticsRaft.GetItem(payment, recipe.Uid, amount);
}

}  // namespace craft

SERVICE(craft::CraftService)
