#include "game/offers/missing/DublonOfferWindows.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/AbTestManager.h"
#include "game/offers/missing/OfferSales.h"
#include "game/offers/missing/OffersData.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/ui/support/UISupport.h"

namespace offers {

static const std::string Placement = "Dublon_Offer.";

// --- One pack ---

void DublonOfferWindow::Set(const std::string& header, int dublons, const std::string& icon) {
    _header->SetText(header);
    _amount->SetText(engine::ToText(dublons));
    ui::UISupport::SetSprite(_icon.Get(), icon);
}

void DublonOfferWindowManager::Open(DublonOfferWindowValue value) {
    _value = std::move(value);
    const std::string& uid = _value.PurchaseUid;
    const auto rewards = _products.GetRewards(uid);
    _view->Set(_products.GetHeader(uid), rewards.empty() ? 0 : rewards.front().Amount, _products.GetIcon(uid));
    _view->ShowPrice(_products, uid);
    _analytics.OfferShowedDublons(uid, _value.Placement);
}
void DublonOfferWindowManager::Listen() {
    _view->Listen({this, &DublonOfferWindowManager::OnBuy}, {this, [this] { CloseSelf(); }});
}
void DublonOfferWindowManager::OnBuy() {
    _sales.Buy(_value.PurchaseUid, Placement + _value.Placement, {this, [this, onBuy = _value.OnSuccessfulBuy] {
                                                                      onBuy();
                                                                      CloseSelf();
                                                                  }});
}

// --- Three packs ---

void DublonOffer3Block::Set(const shop::AdvancedShopHelper& products, const std::string& uid, bool withOldPrice) {
    constexpr int usual = 40;  // percent that every pack seems to save
    const int discount = products.GetDiscount(uid) - usual;
    const auto rewards = products.GetRewards(uid);
    ui::UISupport::SetSprite(_icon.Get(), products.GetIcon(uid));
    _amount->SetText(engine::ToText(rewards.empty() ? 0 : rewards.front().Amount));
    _buy->ShowPrice("", products.GetPrice(uid), withOldPrice ? products.GetOldPrice(uid) : "", discount);
    _discount->SetActive(!withOldPrice && discount > 0);
    _discountText->SetText(engine::Format("+{0}%", discount));
}
void DublonOffer3Block::Listen(engine::Callback<> buy) { _buy->Listen(std::move(buy)); }

void DublonOffer3Window::Unlisten() {
    for (const auto& block : _blocks) block->Listen({});
    OfferWindow::Unlisten();
}

void DublonOffer3WindowManager::Listen() {
    _view->ListenNo({this, [this] { CloseSelf(); }});
    const bool withOldPrice = _abTests.GetGroupForTest("Offer_ruby") == app::AbTestGroupName::New_Offer_Discount;
    const std::vector<std::string>& offers = _offers.GetDublonOffers3();
    const auto& blocks = _view->Blocks();
    for (std::size_t i = 0; i < blocks.size(); ++i) {
        blocks[i]->Object().SetActive(i < offers.size());
        if (i >= offers.size()) continue;
        blocks[i]->Set(_products, offers[i], withOldPrice);
        blocks[i]->Listen({this, [this, uid = offers[i]] { OnBlockClick(uid); }});
    }
    for (std::size_t i = blocks.size(); i < offers.size(); ++i)
        engine::LogError(engine::Format("not enough blocks for show {0} iap", i));
}
void DublonOffer3WindowManager::OnBlockClick(const std::string& uid) {
    _sales.Buy(uid, Placement + _value.Placement, {this, [this, onBuy = _value.OnSuccessfulBuy] {
                                                       CloseSelf();  // first: what goes on may offer more
                                                       onBuy();
                                                   }});
}

}  // namespace offers

COMPONENT(offers::DublonOfferWindow)
COMPONENT(offers::DublonOffer3Block)
COMPONENT(offers::DublonOffer3Window)
SERVICE(offers::DublonOfferWindowManager)
TRAIT(offers::DublonOfferWindowManager, ui::RequiredPauseSettings())
SERVICE(offers::DublonOffer3WindowManager)
TRAIT(offers::DublonOffer3WindowManager, ui::RequiredPauseSettings())
