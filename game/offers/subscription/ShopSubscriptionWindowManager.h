#pragma once
// Sells the subscription beside the shop's goods:
//
//     _windows.Window<offers::ShopSubscriptionWindowManager, offers::ESubscriptionType>().Fire(from_shop);

#include "game/offers/missing/OfferWindow.h"
#include "game/offers/subscription/SubscriptionTypes.h"
#include "game/shop/market/Goods.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace engine {
class World;
}
namespace framework {
class LocalizationManager;
}
namespace ui {
class WindowsController;
}

namespace offers {

class SubscriptionDataService;
class SubscriptionService;

// Shows first what the subscription brings, then what it costs. Button i buys period i.
class ShopSubscriptionWindowView final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _firstBlock, _secondBlock, _continue, _buyButtons, _prices, _benefits, _agreement,
                 _oldYearPrice)
    void Show(engine::Callback<> listen) override {
        ShowPrices(false);
        OfferWindow::Show(std::move(listen));
    }
    void Listen(const engine::Callback<int>& buy, engine::Callback<> no);
    void Unlisten() override;
    void Set(const std::vector<std::string>& benefits, const std::string& agreement, const std::string& oldYearPrice);
    void SetPrice(std::size_t period, const std::string& text);  // does nothing where the template has no place for it
    std::size_t CountPrices() const { return _prices.size(); }

private:
    void ShowPrices(bool show);
    engine::Ref<engine::SceneObject> _firstBlock, _secondBlock;
    engine::Ref<ui::UISimpleButton> _continue;
    std::vector<engine::Ref<ui::UISimpleButton>> _buyButtons;
    std::vector<engine::Ref<engine::Text>> _prices, _benefits;
    engine::Ref<engine::Text> _agreement, _oldYearPrice;
};

struct ShopSubscriptionWindowManagerNeeds {
    using FromContainer = void;
    SubscriptionDataService& _texts;
    SubscriptionService& _service;
    framework::LocalizationManager& _localization;
    ads::AnalyticsRaft& _analytics;
    ui::WindowsController& _windows;
    engine::World& _world;
};

class ShopSubscriptionWindowManager final
    : public engine::Extends<ui::WindowManager<ShopSubscriptionWindowView>, ui::IPopUp, ui::IOpen<ESubscriptionType>>,
      ShopSubscriptionWindowManagerNeeds {
public:
    ShopSubscriptionWindowManager(ShopSubscriptionWindowView* view, ShopSubscriptionWindowManagerNeeds needs)
        : Extends(view), ShopSubscriptionWindowManagerNeeds(needs) {}
    void Open(ESubscriptionType from) override { _from = from; }
    void Listen() override;

private:
    void OnBuy(ESubscriptionPeriod period);
    void OnPaid(ESubscriptionPeriod period, shop::Response response);
    ESubscriptionType _from = ESubscriptionType::from_shop;
};

}  // namespace offers
