#include "game/shop/market/MarketProxy.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Store.h"
#include "game/app/settings/Table.h"
#include "game/shop/market/IAPsDataBase.h"

namespace shop {

MarketProxy::MarketProxy(engine::Store& store, IAPsDataBase& products) : _store(store) {
    std::vector<engine::StoreProduct> offered;
    for (const IAPItem& product : products.GetAll())
        offered.push_back({.Id = product.Uid, .Kind = engine::ProductKind::Consumable, .Price = product.Cost});
    _store.Offer(std::move(offered));
}

void MarketProxy::Buy(const std::string& uid, engine::Callback<bool> onComplete, const std::string& /*placement*/) {
    _store.Buy(uid, {this, [onComplete = std::move(onComplete)](engine::PurchaseResult result) {
                         using enum engine::PurchaseResult;
                         onComplete(result == Done || result == Test || result == Fake);
                     }});
}
std::string MarketProxy::Price(const std::string& uid) const {
    const std::string price = _store.PriceText(uid);
    return price.empty() ? "-" : engine::Replace(price, ".00", "");
}

}  // namespace shop

STAND_IN(shop::MarketProxy)
TABLE(shop::IAPsDataBase, "IAPsDataBase")
