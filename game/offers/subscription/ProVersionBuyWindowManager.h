#pragma once
#include "game/offers/missing/OfferWindow.h"
#include "game/offers/subscription/SubscriptionWindowValues.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct StatisticsAdd;
}

namespace offers {

class OfferSales;

class ProVersionBuyWindowView final : public OneButtonOffer {
public:
    FIELDS_AFTER(OneButtonOffer, _main, _loading)
    void ShowLoading(bool show);

private:
    engine::Ref<engine::SceneObject> _main, _loading;
};

struct ProVersionBuyWindowManagerNeeds {
    using FromContainer = void;
    OfferSales& _sales;
    shop::AdvancedShopHelper& _products;
    app::StatisticsAdd* _statisticsAdd;  // none in the menu
};

// Sells the pro version, once the store has told its price.
class ProVersionBuyWindowManager final : public engine::Extends<ui::WindowManager<ProVersionBuyWindowView>, ui::IPopUp,
                                                                ui::IOpen<ProVersionBuyWindowValue>, engine::ITickable>,
                                         ProVersionBuyWindowManagerNeeds {
public:
    ProVersionBuyWindowManager(ProVersionBuyWindowView* view, ProVersionBuyWindowManagerNeeds needs)
        : Extends(view), ProVersionBuyWindowManagerNeeds(needs) {}
    void Open(ProVersionBuyWindowValue value) override;
    void Listen() override;
    void Tick() override;

private:
    void CheckPrices();
    void OnBuy();
    ProVersionBuyWindowValue _value;
    bool _isWaitingForPrices = false;
};

}  // namespace offers
