#pragma once
#include "game/offers/missing/OfferWindow.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AnalyticsRaft;
}

namespace offers {

class OffersData;
class OfferSales;

class BigBackpackOfferWindow final : public OneButtonOffer {
public:
    FIELDS_AFTER(OneButtonOffer, _header, _description)
    void Set(const std::string& header, const std::string& description);

private:
    engine::Ref<engine::Text> _header, _description;
};

struct BigBackpackOfferWindowManagerNeeds {
    using FromContainer = void;
    OffersData& _offers;
    shop::AdvancedShopHelper& _products;
    OfferSales& _sales;
    ads::AnalyticsRaft& _analytics;
};

// Sells the big backpack to a player who has no room left.
class BigBackpackOfferWindowManager final
    : public engine::Extends<ui::WindowManager<BigBackpackOfferWindow>, ui::IPopUp>,
      BigBackpackOfferWindowManagerNeeds {
public:
    BigBackpackOfferWindowManager(BigBackpackOfferWindow* view, BigBackpackOfferWindowManagerNeeds needs)
        : Extends(view), BigBackpackOfferWindowManagerNeeds(needs) {}
    void Show() override;
    void Listen() override;

private:
    void OnBuy();
};

}  // namespace offers
