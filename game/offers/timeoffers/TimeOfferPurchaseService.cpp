#include "game/offers/timeoffers/TimeOfferPurchaseService.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/offers/timeoffers/TimeOfferStates.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/advanced/AdvancedShopIdolBuyer.h"
#include "game/shop/advanced/AdvancedShopManager.h"

namespace offers {

void TimeOfferPurchaseService::BuyOffer(const std::shared_ptr<TimeOfferState>& offer, engine::Callback<> onSuccess) {
    if (std::exchange(_isPaying, true)) return;
    const engine::Callback<shop::Response> onAnswer(this, [this, offer, onSuccess](shop::Response response) {
        _isPaying = false;
        if (!shop::MarketResponse::IsSuccess(response)) return;
        RemoveOffer(*offer);
        onSuccess();
    });
    const shop::IAPItem& product = _products.GetIapItem(offer->Settings.UidShop);
    const std::string placement =
        offer->ImpressionCounter == 1 ? "time_offer_first_impression" : "time_offer_after_click";
    if (product.Type == shop::IAPsType::Idol)
        _idolBuyer.Buy(product, placement, onAnswer);
    else
        _shop.Buy(product.Uid, placement, onAnswer);
}

void TimeOfferPurchaseService::RemoveOffer(TimeOfferState& offer) {
    offer.ObservableLimit = *offer.ObservableLimit - 1;
    if (*offer.ObservableLimit < 1) {
        offer.StartCooldownTick = _clock.LocalTicks();
        _offers.RemoveOffer(offer);
    }
    _states.Save();
}

}  // namespace offers

SERVICE(offers::TimeOfferPurchaseService)
