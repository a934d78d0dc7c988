#pragma once
#include "engine/core/Global.h"
#include "game/shop/market/MarketController.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace ads {
class AnalyticsFirstPurchase;
class AnalyticsRaft;
}  // namespace ads
namespace app {
class Loading;
}
namespace engine {
class Reachability;
}
namespace framework {
struct IDataService;
}

namespace shop {

class MarketProxyTransitions final : public engine::Implements<> {
public:
    explicit MarketProxyTransitions(ui::WindowsController& windows);
    const ui::OpenSignal<std::string> Alert;
};

struct MarketProxyNeeds {
    using FromContainer = void;
    MarketController& _marketController;
    app::Loading& _loading;
    framework::IDataService& _dataService;
    ads::AnalyticsRaft& _analytics;
    ads::AnalyticsFirstPurchase& _analyticsFirstPurchase;
    engine::Reachability& _reachability;
    MarketProxyTransitions& _transitions;
};

// The only door to the device's store. While the store works, the screen is covered.
//
//     _market.Buy("Dublons50", {this, [this](const Goods& goods, Response response) {
//                     if (MarketResponse::IsSuccess(response)) Give(goods.Reward);
//                 }}, "shop");
class MarketProxy final : public engine::Implements<engine::IInitializable>, MarketProxyNeeds {
public:
    using Transitions = MarketProxyTransitions;
    using Answer = MarketController::Answer;
    explicit MarketProxy(MarketProxyNeeds needs) : MarketProxyNeeds(needs) {}
    void Initialize() override;

    // Answers once. If there is no internet, the player has been told so by then.
    void Buy(const std::string& uid, Answer onComplete, const std::string& placement);

    std::string Price(const std::string& uid) const;  // "$4.99", "$5"; "-" for what the store doesn't know
    double PriceDecimal(const std::string& uid) const { return _marketController.PriceDecimal(uid); }
    std::string Currency(const std::string& uid) const { return _marketController.LocalizedCurrency(uid); }
    bool IsCurrencyFirstSymbol(const std::string& uid) const { return _marketController.IsCurrencyFirstSymbol(uid); }
    Goods GetGoods(const std::string& uid) const { return _marketController.GetGoods(uid); }

    static inline engine::Global<bool> IS_ONE_BUY{false};  // he has paid with money before

private:
    void Report(const std::string& uid, Response response, const std::string& placement);
};

}  // namespace shop
