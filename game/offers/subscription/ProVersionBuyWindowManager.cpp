#include "game/offers/subscription/ProVersionBuyWindowManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/offers/missing/OfferSales.h"
#include "game/offers/subscription/SubscriptionState.h"
#include "game/shop/advanced/AdvancedShopHelper.h"

namespace offers {

static const std::string ProVersion = SubscriptionState::PRO_VERSION;

void ProVersionBuyWindowView::ShowLoading(bool show) {
    _main->SetActive(!show);
    _loading->SetActive(show);
}

void ProVersionBuyWindowManager::Open(ProVersionBuyWindowValue value) {
    _value = std::move(value);
    CheckPrices();
}
void ProVersionBuyWindowManager::CheckPrices() {
    _isWaitingForPrices = _products.GetPrice(ProVersion) == "-";
    _view->ShowLoading(_isWaitingForPrices);
    if (!_isWaitingForPrices) _view->ShowPrice(_products, ProVersion);
}
void ProVersionBuyWindowManager::Tick() {
    if (_isWaitingForPrices) CheckPrices();
}

void ProVersionBuyWindowManager::Listen() {
    _view->Listen({this, &ProVersionBuyWindowManager::OnBuy}, {this, [this] {
                                                                   _isWaitingForPrices = false;
                                                                   CloseSelf();
                                                               }});
    if (_statisticsAdd) _statisticsAdd->Fire("window.Pro.open", 1);
}
void ProVersionBuyWindowManager::OnBuy() {
    _sales.Buy(ProVersion, _value.Placement,
               {this,
                [this, onBuy = _value.OnBuy] {
                    CloseSelf();
                    onBuy();
                }},
               true);
}

}  // namespace offers

COMPONENT(offers::ProVersionBuyWindowView)
SERVICE(offers::ProVersionBuyWindowManager)
