/*
 * Turns a list of missing things into an offer to pay dublons for them. A missing key hands the
 * request over to the key offer; otherwise the price is worked out once and goes to one of two
 * popups, the recipe window or the general speed-up one, together with a payment callback. When
 * that callback has taken the dublons, it closes the popup and calls OnEnough of the request.
 */
#include "game/offers/missing/ThingsOfferListener.h"

#include "engine/container/Service.h"
#include "game/craft/station/StationRecipeNotEnoughResValue.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/offers/missing/ThingsInDublons.h"
#include "game/stations/windows/SpeedUpPopupData.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace craft {
class StationRecipeNotEnoughResManager;
}
namespace stations {
class SpeedUpPopupManager;
}

namespace offers {

static constexpr const char* UpgradePlacement = "buy.ingridients.upgrade";

ThingsOfferListener::ThingsOfferListener(items::ThingsOfferNeed& thingsOfferNeed, items::KeyOfferNeed& keyOfferNeed,
                                         ThingsInDublons& prices, items::PlayerBackpacksManager& backpacks,
                                         money::DublonSignals dublons, ui::WindowsController& windows)
    : _keyOfferNeed(keyOfferNeed), _prices(prices), _backpacks(backpacks), _dublons(dublons), _windows(windows) {
    thingsOfferNeed.Listen(this, &ThingsOfferListener::OnSignal);
}

void ThingsOfferListener::OnSignal(const items::IngredientData& asked, const std::vector<items::Ingredient>& missing) {
    // One key among the missing things is enough to send the whole request there; the list of what
    // is missing does not go along.
    if (std::ranges::any_of(missing, [](const items::Ingredient& each) { return each.Thing.Uid == "Key"; }))
        return _keyOfferNeed.Fire(asked);
    // Never below 1. Two missing pieces of an item with a PurchaseCost of 3 arrive as -2 and cost
    // 6.
    const int price = _prices.GetCostOfDifference(missing);
    const bool isHis = _backpacks.HasMoreInChests(asked.Ingredients);
    // Without the manager in place, such a request falls through to the speed-up popup below.
    if (asked.StaminaStationRecipeWindow && _windows.Exists<craft::StationRecipeNotEnoughResManager>()) {
        std::vector<items::Ingredient> amounts = missing;
        // The rows come with amounts below 0, and the window gets them as plain counts.
        for (items::Ingredient& each : amounts) each.Amount = std::abs(each.Amount);
        return _windows.Window<craft::StationRecipeNotEnoughResManager, craft::StationRecipeNotEnoughResValue>().Fire(
            {.OnDublons = Payment<craft::StationRecipeNotEnoughResManager>(asked, price),
             .DublonsCost = price,
             .RecipeUid = asked.RecipeUid,
             .Ingredients = std::move(amounts),
             .IsInChests = isHis});
    }
    // With no popup to show, the request still has to be answered, or whoever asked would wait on.
    if (!_windows.Exists<stations::SpeedUpPopupManager>()) return asked.OnNotEnough();
    using Popup = stations::SpeedUpPopupData;
    const bool isUpgrade = asked.Placement == UpgradePlacement;
    // Chests win over the upgrade in the description, but not in the window type: an upgrade with
    // isHis set shows "Cook.InChests" in a StartUpgrade window.
    _windows.Window<stations::SpeedUpPopupManager, Popup>().Fire(
        {.OnDublons = Payment<stations::SpeedUpPopupManager>(asked, price),
         .DublonsCost = price,
         .Description = isHis       ? "Cook.InChests"
                        : isUpgrade ? "Fast.Upgrade"
                                    : "Cook.Dublons",
         .WindowType = isUpgrade ? Popup::Type::StartUpgrade : Popup::Type::StartCook,
         .RecipeName = asked.RecipeUid});
}

// At the price that the popup shows.
template <class Popup>
engine::Callback<> ThingsOfferListener::Payment(const items::IngredientData& asked, int price) {
    // The request is captured by value, because the tap comes after OnSignal has returned and its
    // reference may be gone by then. The popup closes before OnEnough runs, so a window opened by
    // OnEnough is not closed along with it. On the way through OnNotEnough, this code leaves the
    // popup open.
    return {this, [this, asked, price] {
                _dublons.DublonSubtract.Fire(price,
                                             {this,
                                              [this, asked] {
                                                  _windows.Close<Popup>();
                                                  asked.OnEnough();
                                              }},
                                             asked.OnNotEnough, asked.Placement);
            }};
}

}  // namespace offers

SERVICE(offers::ThingsOfferListener)
