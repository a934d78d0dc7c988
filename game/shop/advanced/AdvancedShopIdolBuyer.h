#pragma once
#include "engine/container/Container.h"
#include "game/shop/market/Goods.h"

#include <string>

namespace offers {
struct CollectIdols;
}

namespace shop {

class MarketProxy;

// Sells idols for money, and hands them over.
class AdvancedShopIdolBuyer final : public engine::Implements<> {
public:
    AdvancedShopIdolBuyer(MarketProxy& marketProxy, offers::CollectIdols& collectIdols)
        : _marketProxy(marketProxy), _collectIdols(collectIdols) {}
    void Buy(const IAPItem& product, const std::string& placement, engine::Callback<Response> onComplete);

private:
    MarketProxy& _marketProxy;
    offers::CollectIdols& _collectIdols;
};

}  // namespace shop
