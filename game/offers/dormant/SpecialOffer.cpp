#include "game/offers/dormant/SpecialOffer.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/menus/start/GameLaunchCounterState.h"
#include "game/offers/missing/OfferSales.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/ui/widgets/Shading.h"
#include "game/ui/windows/WindowPauseSystem.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace offers {

// --- How they look ---

void SpecialOfferViewSetter::SetData(const shop::AdvancedShopHelper& products, const std::string& uid) {
    _buy->ShowPrice("", products.GetPrice(uid), products.GetOldPrice(uid), products.GetDiscount(uid));
    std::vector<items::ItemForAdd> things = products.GetItemRewards(uid).Items;
    const auto dublons = std::ranges::find(things, "Dublon", &items::ItemForAdd::Uid);
    _moneyInOffer->SetText(engine::ToText(dublons == things.end() ? 0 : dublons->Quantity));
    std::erase_if(things, [](const items::ItemForAdd& each) { return each.Uid == "Dublon"; });
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        _cells[i]->Show(i < things.size());
        if (i < things.size()) _cells[i]->Set(things[i]);
    }
}
void SpecialOfferViewSetter::Listen(engine::Callback<> onBuy, engine::Callback<> onClose) {
    _buy->Listen(std::move(onBuy));
    _no->Listen(std::move(onClose));
}

SpecialOfferViewSetter& UISpecialOffer::Show(int index) {
    for (std::size_t i = 0; i < _views.size(); ++i) _views[i]->Object().SetActive(static_cast<int>(i) == index);
    return *_views.at(index);
}

void SpecialOfferManager::Listen() {
    const std::string& uid = SpecialOfferStarter::ProductOf(_index);
    const engine::Callback<> close(this, [this] {
        _analytics.CloseSpecialOffer();
        CloseSelf();
    });
    const engine::Callback<> buy(this, [this, uid] {
        _analytics.ClickOnPurchseInSpecialOffer();
        CloseSelf();
        _sales.Buy(uid, "special_offer", {&_starter, &SpecialOfferStarter::BuyOffer});
    });
    SpecialOfferViewSetter& offer = _view->Show(_index);
    offer.SetData(_products, uid);
    offer.Listen(buy, close);
    _view->ListenNo(close);
}

// --- The icon ---

void SpecialOfferIconPanel::SetIcon(std::shared_ptr<engine::Sprite> icon) { _icon->SetSprite(std::move(icon)); }
void SpecialOfferIconManager::Listen() {
    _view->Button().Listen({this, [this] { _onClick(); }});
}
void SpecialOfferIconManager::Unlisten() { _view->Button().Unlisten(); }
void SpecialOfferIconManager::ListenButton(std::shared_ptr<engine::Sprite> icon, engine::Callback<> onClick) {
    _onClick = std::move(onClick);
    _view->Button().Object().SetActive(bool(_onClick));
    if (icon) _view->SetIcon(std::move(icon));
}

// --- When they come ---

const std::string& SpecialOfferStarter::ProductOf(int index) {
    static const std::string products[AMOUNT_SPECIAL_OFFERS]{"special_offer", "special_offer_2"};
    return products[std::clamp(index, 0, AMOUNT_SPECIAL_OFFERS - 1)];
}
int SpecialOfferStarter::Bought() const { return _dataService.GetInt(OFFER_PURCHASED_COUNT, 0); }
bool SpecialOfferStarter::CanShow() const {
    return !app::SaveFlags::SandboxEnabled && Bought() < AMOUNT_SPECIAL_OFFERS;
}
bool SpecialOfferStarter::CanOpenByItself() const {
    const engine::Date now = _clock.Now();
    return CanShow() && !_launches.IsFirstLaunch() && _shown->Days.size() < MAX_DAY_SHOW &&
           !std::ranges::count(_shown->Days, SpecialOfferDate{now.Day, now.Month});
}

void SpecialOfferStarter::Run() {
    constexpr double DELAY_BEFORE_SHOW = 2.5;
    _later.In(this, DELAY_BEFORE_SHOW, [this] {
        ShowButton();
        if (!CanOpenByItself()) return;
        OpenOnceThereIsRoom();
        _shown->Days.push_back({_clock.Now().Day, _clock.Now().Month});
        _shown.Save();
    });
}
void SpecialOfferStarter::ShowButton() {
    if (CanShow())
        _icon.ListenButton(_products.GetIconSprite(ProductOf(Bought())), {this, &SpecialOfferStarter::Open});
    else
        _icon.ListenButton(nullptr, {});
}
void SpecialOfferStarter::Open() {
    _replaceSignals.ResetReplace.Fire();
    _windows.Window<SpecialOfferManager, int>().Fire(Bought());
}

void SpecialOfferStarter::BuyOffer() {
    _dataService.SetInt(OFFER_PURCHASED_COUNT, Bought() + 1);
    _dataService.Save();
    ShowButton();
    if (CanShow()) OpenOnceThereIsRoom();
}
void SpecialOfferStarter::OpenOnceThereIsRoom() {
    const bool isDark = _shading && _shading->Object().ActiveInScene();
    if (_windows.OpenWindows() > 1 || _pause.IsPaused() || isDark)
        _later.In(this, 0, &SpecialOfferStarter::OpenOnceThereIsRoom);
    else if (CanShow())
        Open();
}

}  // namespace offers

COMPONENT(offers::SpecialOfferViewSetter)
COMPONENT(offers::UISpecialOffer)
COMPONENT(offers::SpecialOfferIconPanel)
SERVICE(offers::SpecialOfferIconManager)
SERVICE(offers::SpecialOfferStarter)
SERVICE(offers::SpecialOfferManager)
