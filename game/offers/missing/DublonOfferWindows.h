#pragma once
#include "game/offers/missing/DublonOffers.h"
#include "game/offers/missing/OfferWindow.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AnalyticsRaft;
}

namespace offers {

class OfferSales;

class DublonOfferWindow final : public OneButtonOffer {
public:
    FIELDS_AFTER(OneButtonOffer, _header, _amount, _icon)
    void Set(const std::string& header, int dublons, const std::string& icon);

private:
    engine::Ref<engine::Text> _header, _amount;
    engine::Ref<engine::Image> _icon;
};

struct DublonOfferWindowManagerNeeds {
    using FromContainer = void;
    shop::AdvancedShopHelper& _products;
    OfferSales& _sales;
    ads::AnalyticsRaft& _analytics;
};
class DublonOfferWindowManager final
    : public engine::Extends<ui::WindowManager<DublonOfferWindow>, ui::IPopUp, ui::IOpen<DublonOfferWindowValue>>,
      DublonOfferWindowManagerNeeds {
public:
    DublonOfferWindowManager(DublonOfferWindow* view, DublonOfferWindowManagerNeeds needs)
        : Extends(view), DublonOfferWindowManagerNeeds(needs) {}
    void Open(DublonOfferWindowValue value) override;
    void Listen() override;

private:
    void OnBuy();
    DublonOfferWindowValue _value;
};

// One of the three packs. The share that it gives on top stands on a badge, or as a price that was higher.
class DublonOffer3Block final : public engine::Component {
public:
    FIELDS(_icon, _amount, _buy, _discount, _discountText)
    void Set(const shop::AdvancedShopHelper& products, const std::string& uid, bool withOldPrice);
    void Listen(engine::Callback<> buy);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _amount, _discountText;
    engine::Ref<engine::SceneObject> _discount;
    engine::Ref<shop::VerticalShopSlotButtons> _buy;
};
class DublonOffer3Window final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _blocks)
    const std::vector<engine::Ref<DublonOffer3Block>>& Blocks() const { return _blocks; }
    void Unlisten() override;

private:
    std::vector<engine::Ref<DublonOffer3Block>> _blocks;
};

struct DublonOffer3WindowManagerNeeds {
    using FromContainer = void;
    shop::AdvancedShopHelper& _products;
    OffersData& _offers;
    OfferSales& _sales;
    app::AbTestManager& _abTests;
};
class DublonOffer3WindowManager final
    : public engine::Extends<ui::WindowManager<DublonOffer3Window>, ui::IPopUp, ui::IOpen<DublonOfferWindowValue>>,
      DublonOffer3WindowManagerNeeds {
public:
    DublonOffer3WindowManager(DublonOffer3Window* view, DublonOffer3WindowManagerNeeds needs)
        : Extends(view), DublonOffer3WindowManagerNeeds(needs) {}
    void Open(DublonOfferWindowValue value) override { _value = std::move(value); }
    void Listen() override;

private:
    void OnBlockClick(const std::string& uid);
    DublonOfferWindowValue _value;
};

}  // namespace offers
