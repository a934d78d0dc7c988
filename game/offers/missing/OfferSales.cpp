/*
 * Passes a purchase on to the shop and keeps a flag raised until the response comes.
 */
#include "game/offers/missing/OfferSales.h"

#include "engine/container/Service.h"
#include "game/shop/advanced/AdvancedShopManager.h"

namespace offers {

void OfferSales::Buy(const std::string& product, const std::string& placement, engine::Callback<> onPaid,
                     bool isSpecialPurchase) {
    if (std::exchange(_isPaying, true)) return;
    _shop.Buy(product, placement,
              {this,
               [this, onPaid = std::move(onPaid)](shop::Response response) {
                   // Falls on failure too, and before onPaid runs, so that the callback can itself
                   // start a purchase.
                   _isPaying = false;
                   if (shop::MarketResponse::IsSuccess(response)) onPaid();
               }},
              isSpecialPurchase);
}

}  // namespace offers

SERVICE(offers::OfferSales)
