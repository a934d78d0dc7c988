#include "game/offers/subscription/ShopSubscriptionWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/localization/Localization.h"
#include "game/offers/subscription/SubscriptionDataService.h"
#include "game/offers/subscription/SubscriptionService.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {
class AdvancedShopPurchasePopupManager;
}

namespace offers {

void ShopSubscriptionWindowView::ShowPrices(bool show) {
    _firstBlock->SetActive(!show);
    _secondBlock->SetActive(show);
}
void ShopSubscriptionWindowView::Listen(const engine::Callback<int>& buy, engine::Callback<> no) {
    _continue->Listen(engine::Callback<>(this, [this] { ShowPrices(true); }));
    for (std::size_t i = 0; i < _buyButtons.size(); ++i) _buyButtons[i]->Listen(buy, static_cast<int>(i));
    ListenNo(std::move(no));
}
void ShopSubscriptionWindowView::Unlisten() {
    _continue->Unlisten();
    for (const auto& each : _buyButtons) each->Unlisten();
    OfferWindow::Unlisten();
}
void ShopSubscriptionWindowView::Set(const std::vector<std::string>& benefits, const std::string& agreement,
                                     const std::string& oldYearPrice) {
    for (std::size_t i = 0; i < _benefits.size() && i < benefits.size(); ++i) _benefits[i]->SetText(benefits[i]);
    _agreement->SetText(agreement);
    _oldYearPrice->SetText(oldYearPrice);
}
void ShopSubscriptionWindowView::SetPrice(std::size_t period, const std::string& text) {
    _prices.at(period)->SetText(text);
}

void ShopSubscriptionWindowManager::Listen() {
    using enum ESubscriptionPeriod;
    _view->Listen({this, [this](int index) { OnBuy(static_cast<ESubscriptionPeriod>(index)); }},
                  {this, [this] {
                       _analytics.SendSubscriptionEvent(_from, ESubscriptionEvent::closed, Week);
                       CloseSelf();
                   }});
    _view->Set(_texts.GetFeatureTexts(), _texts.GetAgreementText(_service.GetLocalizedPrice(Week), true),
               _service.GetWholePrice(Week, 52));
    for (std::size_t i = 0; i < _view->CountPrices(); ++i)
        _view->SetPrice(i, _texts.GetPriceText(i, _service.GetLocalizedPrice(static_cast<ESubscriptionPeriod>(i))));
}

void ShopSubscriptionWindowManager::OnBuy(ESubscriptionPeriod period) {
    _analytics.SendSubscriptionEvent(_from, ESubscriptionEvent::click, period);
    _service.PurchaseSubscription(period, engine::ToText(_from),
                                  {this, [this, period](shop::Response response) { OnPaid(period, response); }});
}
void ShopSubscriptionWindowManager::OnPaid(ESubscriptionPeriod period, shop::Response response) {
    _analytics.SendSubscriptionEvent(_from, ESubscriptionEvent::confirmed, period);
    _analytics.SendTrackingConfirmed(response, _from, period);
    CloseSelf();
    _windows.Window<shop::AdvancedShopPurchasePopupManager, shop::AdvancedShopPurchasePopupValue>().Fire(
        {.Type = shop::AdvancedShopPurchasePopupType::Special,
         .Icon = ui::UISupport::GetSprite(_world, "Vip_Offer"),
         .Description = _localization.Get("Subs.Successful"),
         .NeedShowcase = true});
}

}  // namespace offers

COMPONENT(offers::ShopSubscriptionWindowView)
SERVICE(offers::ShopSubscriptionWindowManager)
TRAIT(offers::ShopSubscriptionWindowManager, ui::RequiredPauseSettings())
