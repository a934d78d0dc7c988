#include "game/shop/advanced/AdvancedShopIdolBuyer.h"

#include "engine/container/Service.h"
#include "game/offers/idols/CollectIdols.h"
#include "game/shop/market/MarketProxy.h"

namespace shop {

void AdvancedShopIdolBuyer::Buy(const IAPItem& product, const std::string& placement,
                                engine::Callback<Response> onComplete) {
    _marketProxy.Buy(product.Uid,
                     {this,
                      [this, onComplete = std::move(onComplete)](const Goods& goods, Response response) {
                          onComplete(response);
                          if (!MarketResponse::IsSuccess(response)) return;
                          items::ItemsForAdd idols;
                          for (const Valuable& each : goods.Reward) idols.Put(each.Product, each.Amount);
                          _collectIdols.Fire(offers::CollectIdolsValue::Of(idols, {}));
                      }},
                     placement);
}

}  // namespace shop

SERVICE(shop::AdvancedShopIdolBuyer)
