#include "game/shop/market/MarketProxy.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/device/Reachability.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/ads/attribution/AnalyticsFirstPurchase.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/Loading.h"
#include "game/framework/storage/IDataService.h"

#include <memory>

namespace ui {
class AlertAttentionPopupManager;
}

namespace shop {
namespace {

constexpr const char* SAVE_KEY = "player.one.buy";

// "$4.00" reads "$4"; "1,000" and "0.99" stay.
std::string WithoutZeroCents(std::string price) {
    for (std::size_t at = 0; (at = price.find_first_of(".,", at)) != std::string::npos; ++at) {
        const bool isLast = at + 3 >= price.size() || price[at + 3] < '0' || price[at + 3] > '9';
        if (price.compare(at + 1, 2, "00") == 0 && isLast) return price.erase(at, 3);
    }
    return price;
}

}  // namespace

MarketProxyTransitions::MarketProxyTransitions(ui::WindowsController& windows)
    : Alert(windows.Window<ui::AlertAttentionPopupManager, std::string>()) {}

void MarketProxy::Initialize() { IS_ONE_BUY = _dataService.GetBool(SAVE_KEY); }

void MarketProxy::Buy(const std::string& uid, Answer onComplete, const std::string& placement) {
    const bool isSandbox = app::SaveFlags::SandboxEnabled;  // it would be gone with all that he has there
    if (isSandbox || !_reachability.Reachable()) {
        _transitions.Alert.Fire(isSandbox ? "Sandbox" : "NoInternet");
        return onComplete(GetGoods(uid), Response::InternetConnectionError);
    }
    auto answered = [this, cover = std::make_shared<app::LoadingCover>(_loading), onComplete = std::move(onComplete),
                     placement](const Goods& goods, Response response) mutable {
        cover.reset();
        onComplete(goods, response);
        if (!MarketResponse::IsSuccess(response)) return;
        Report(goods.Uid, response, placement.empty() ? "not_defined" : placement);
        _dataService.SetBool(SAVE_KEY, true);
        _dataService.Save();
        IS_ONE_BUY = true;
    };
    _marketController.Buy(uid, {this, std::move(answered)});
}

void MarketProxy::Report(const std::string& uid, Response response, const std::string& placement) {
    if (response == Response::Ok)
        _analytics.Purchase(uid, placement);
    else if (response == Response::OkFake)
        _analytics.PurchaseFake(uid, placement);
    else
        _analytics.PurchaseTest(uid, placement);
    if (!IS_ONE_BUY) _analyticsFirstPurchase.SendFirstBuy(uid, response, placement);
}

std::string MarketProxy::Price(const std::string& uid) const {
    const std::string price = _marketController.Price(uid);
    if (!price.empty()) return WithoutZeroCents(price);
    engine::LogError("The store tells no price for \"" + uid + "\"");
    return "-";
}

}  // namespace shop

SERVICE(shop::MarketProxy)
SERVICE(shop::MarketProxyTransitions)
