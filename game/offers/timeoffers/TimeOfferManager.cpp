#include "game/offers/timeoffers/TimeOfferManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/app/assets/ResourceManager.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/offers/timeoffers/TimeOfferPurchaseService.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/cells/AdaptiveHintCell.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/SmoothDisappearManager.h"

#include <algorithm>

namespace offers {

// --- An offer's card ---

void TimeOfferCellsView::SetSlots(const items::ItemsForAdd& things) {
    for (std::size_t i = 0; i < _cells.size() && i < things.Items.size(); ++i) {
        _cells[i]->Set(things.Items[i]);
        _cells[i]->SelectHint(things.Items[i].Kind, things.Items[i].Uid);
    }
}

void TimeOfferView::Init(const TimeOfferSet::Offer& offer) {
    _offer = offer;
    const TimeOfferSettings& settings = offer->Settings;
    _buy->ShowPrice("", _products->GetPrice(settings.UidShop), _products->GetOldPrice(settings.UidShop),
                    _products->GetDiscount(settings.UidShop));
    _title->Set(_products->GetIapItem(settings.UidShop).Header);
    if (_description) _description->Set(settings.DescriptionLocalizationKey);
    if (_image) ui::UISupport::SetSprite(_image.Get(), settings.Image);
    if (_bg) ui::UISupport::SetSprite(_bg.Get(), settings.Background);
    const items::ItemsForAdd things = _products->GetItemRewards(settings.UidShop);
    for (const auto& group : _cells) {
        group->Object().SetActive(group->Count() == things.Items.size());
        group->SetSlots(things);
    }
    if (Object().ActiveInScene()) Follow();
}
void TimeOfferView::Listen(engine::Callback<> buy, engine::Callback<> no) {
    _buy->Listen(std::move(buy));
    _no->Listen(std::move(no));
}
void TimeOfferView::OnEnable() {
    if (_offer) Follow();
}
void TimeOfferView::Follow() {
    _following.Clear();
    _following += _offer->ObservableShowTime.Watch(this, [this](float seconds) {
        if (_timer) _timer->SetText(framework::TimeUtil::GetHMS(static_cast<int>(seconds)));
    });
    _following += _offer->ObservableLimit.Watch(this, [this](int left) {
        if (!_limit) return;
        const std::string count = engine::Format("{0}/{1}", left, _offer->Settings.Limit);
        _limit->SetText(engine::Format(_localization->Get("TimeOffer.LimitLocalizationKey"), count));
    });
}

// --- The window ---

void TimeOfferTabView::Set(const std::string& title, int discount, bool isActive) {
    _title->Set(title);
    _activeImage->SetActive(isActive);
    _inactiveImage->SetActive(!isActive);
    _discount->SetActive(discount > 0);
    _discountText->SetText(engine::Format("-{0}%", discount));
}

void TimeOfferWindow::Listen(engine::Callback<> close, engine::Callback<int> step) {
    _close->Listen(close);
    ListenClose(std::move(close));
    _leftButton->Listen(step, -1);
    _rightButton->Listen(std::move(step), 1);
}
void TimeOfferWindow::Unlisten() {
    for (const auto& each : {_close, _leftButton, _rightButton}) each->Unlisten();
    for (const auto& each : _tabs) each->Unlisten();
    for (const Card& each : _offerViews) each.View->Listen({}, {});
}

void TimeOfferWindow::SetTabs(const std::vector<TimeOfferSet::Offer>& offers, const TimeOfferSet::Offer& current,
                              const shop::AdvancedShopHelper& products,
                              const engine::Callback<const std::string&>& select) {
    const std::size_t at = std::ranges::find(offers, current) - offers.begin();
    const std::size_t first = at < _tabs.size() ? 0 : at + 1 - _tabs.size();
    const bool hasMore = offers.size() > _tabs.size();
    _leftButton->Object().SetActive(hasMore);
    _rightButton->Object().SetActive(hasMore);
    for (std::size_t i = 0; i < _tabs.size(); ++i) {
        const bool isThere = offers.size() > 1 && first + i < offers.size();
        _tabs[i]->Object().SetActive(isThere);
        if (!isThere) continue;
        const TimeOfferSettings& settings = offers[first + i]->Settings;
        _tabs[i]->Set(settings.TabLocalizationKey, products.GetDiscount(settings.UidShop), first + i == at);
        _tabs[i]->Listen(select, settings.Uid);
    }
}

TimeOfferView& TimeOfferWindow::ShowOffer(const TimeOfferSet::Offer& offer) {
    const std::string& uid = offer->Settings.Uid;
    if (std::ranges::find(_offerViews, uid, &Card::Uid) == _offerViews.end()) {
        const std::string& own = offer->Settings.ViewTemplate;
        auto card = own.empty() ? nullptr : _resources->Get(app::ResourceFolders::WindowOffer, own);
        if (!card) card = _resources->Get(app::ResourceFolders::WindowOffer, "Card");  // shows any
        engine::SceneObject& made =
            engine::Instantiate(*_di, card->Object(), {.Parent = _offerPlace.Get(), .Active = false});
        _offerViews.push_back({uid, made.Get<TimeOfferView>()});
    }
    for (const Card& each : _offerViews) each.View->Object().SetActive(each.Uid == uid);
    TimeOfferView& view = *std::ranges::find(_offerViews, uid, &Card::Uid)->View;
    view.Init(offer);
    return view;
}

TimeOfferManager::TimeOfferManager(TimeOfferWindow* view, TimeOfferManagerNeeds needs)
    : Extends(view), TimeOfferManagerNeeds(needs) {
    const auto refresh = [this](const TimeOfferSet::Offer&) { Refresh(); };
    _offers.OnAddOffer.Listen(this, refresh);
    _offers.OnRemoveOffer.Listen(this, refresh);
    _offers.CurrentOffer.OnChange(this, refresh);
}
void TimeOfferManager::Show() {
    _smoothDisappear.Disappear(true);
    Extends::Show();
}
void TimeOfferManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }}, {this, &TimeOfferManager::Step});
    _isShown = true;
    Refresh();
}
void TimeOfferManager::Hide(engine::Callback<> onComplete) {
    _isShown = false;
    _smoothDisappear.Disappear(false);
    Extends::Hide(std::move(onComplete));
}

void TimeOfferManager::Refresh() {
    if (!_isShown) return;
    const TimeOfferSet::Offer current = *_offers.CurrentOffer;
    if (!current || _offers.Offers().empty()) return CloseSelf();
    _view->SetTabs(_offers.Offers(), current, _products,
                   {this, [this](const std::string& uid) { _offers.SetCurrent(uid); }});
    _view->ShowOffer(current).Listen({this, [this, current] { OnBuy(current); }}, {this, [this] { CloseSelf(); }});
}
void TimeOfferManager::Step(int by) {
    const auto& offers = _offers.Offers();
    const auto count = static_cast<int>(offers.size());
    const auto at = static_cast<int>(std::ranges::find(offers, *_offers.CurrentOffer) - offers.begin());
    if (count) _offers.SetCurrent(offers[(at + by + count) % count]->Settings.Uid);
}
void TimeOfferManager::OnBuy(const TimeOfferSet::Offer& offer) {
    _purchases.BuyOffer(offer, {this, [this] { CloseSelf(); }});
}

}  // namespace offers

COMPONENT(offers::TimeOfferCellsView)
COMPONENT(offers::TimeOfferView)
COMPONENT(offers::TimeOfferTabView)
COMPONENT(offers::TimeOfferWindow)
SERVICE(offers::TimeOfferManager)
TRAIT(offers::TimeOfferManager, ui::RequiredPauseSettings())
