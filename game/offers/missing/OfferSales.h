#pragma once
// Sells what an offer shows, for money. One payment at a time: until it is answered, every other tap is deaf.
//
//     _sales.Buy("Keys_small", "key_offer", {this, [this, asked = _asked] { Finish(asked); }});

#include "engine/container/Container.h"

#include <string>

namespace shop {
class AdvancedShopManager;
}

namespace offers {

class OfferSales final : public engine::Implements<> {
public:
    explicit OfferSales(shop::AdvancedShopManager& shop) : _shop(shop) {}

    // `onPaid` is called in the frame in which the goods are given. If nothing was paid, the player is told why.
    void Buy(const std::string& product, const std::string& placement, engine::Callback<> onPaid,
             bool isSpecialPurchase = false);

private:
    shop::AdvancedShopManager& _shop;
    bool _isPaying = false;
};

}  // namespace offers
