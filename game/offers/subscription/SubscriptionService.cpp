#include "game/offers/subscription/SubscriptionService.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/offers/subscription/SubscriptionTables.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/market/MarketProxy.h"

#include <cmath>

namespace offers {

const std::string& SubscriptionService::Uid(ESubscriptionPeriod period) const { return _table.GetByType(period).Uid; }

std::string SubscriptionService::GetLocalizedPrice(ESubscriptionPeriod period) const {
    return _market.Price(Uid(period));
}
double SubscriptionService::GetPrice(ESubscriptionPeriod period) const { return _market.PriceDecimal(Uid(period)); }
std::string SubscriptionService::GetWholePrice(ESubscriptionPeriod period, int times) const {
    const std::string number = engine::ToText(static_cast<int>(std::nearbyint(GetPrice(period) * times)));
    const std::string currency = _market.Currency(Uid(period));
    return _market.IsCurrencyFirstSymbol(Uid(period)) ? currency + number : number + " " + currency;
}

void SubscriptionService::PurchaseSubscription(ESubscriptionPeriod period, const std::string& placement,
                                               engine::Callback<shop::Response> onSuccess) {
    if (std::exchange(_isPaying, true)) return;
    _market.Buy(Uid(period),
                {this,
                 [this, onSuccess = std::move(onSuccess)](const shop::Goods&, shop::Response response) {
                     _isPaying = false;
                     if (shop::MarketResponse::IsSuccess(response))
                         onSuccess(response);
                     else
                         _shop.ShowUnsuccessfulWindow(response);
                 }},
                placement);
}

}  // namespace offers

SERVICE(offers::SubscriptionService)
