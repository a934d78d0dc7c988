/*
 * Turns the shop items whose Uid contains "watch" into buttons, and hands out watches once one is
 * paid for or its video calls back. Show picks the offers and fills the window; a click returns to
 * OnBuy with the button's index, which is looked up in _myItems, so buttons and list must keep the
 * same order. Both ways of paying end in Give, which adds the watches, notes their source and
 * closes the window.
 */
#include "game/player/death/WatchBuyManager.h"

#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/player/death/RespawnWatchFrom.h"
#include "game/player/death/WatchManager.h"
#include "game/shop/market/IAPsDataBase.h"
#include "game/shop/market/MarketProxy.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace player {

void WatchBuyButton::Set(const std::string& amount, const std::string& cost, const std::string& icon) {
    _amount->SetText(amount);
    _cost->SetText(cost);
    ui::UISupport::SetSprite(_icon.Get(), icon);
    // An empty cost is the sign of a video offer, so exactly one of the two buttons is active.
    _buttonBuy->Object().SetActive(!cost.empty());
    _buttonVideo->Object().SetActive(cost.empty());
}
// Both buttons report the same index, as OnBuy decides by the item's cost and not by which of them
// was pressed.
void WatchBuyButton::Listen(const engine::Callback<int>& click, int index) {
    _buttonBuy->Listen(click, index), _buttonVideo->Listen(click, index);
}
void WatchBuyButton::Unlisten() { _buttonBuy->Unlisten(), _buttonVideo->Unlisten(); }

void WatchBuyWindow::Listen(const engine::Callback<int>& buy, const engine::Callback<>& close) {
    for (std::size_t i = 0; i < _buttons.size(); ++i) _buttons[i]->Listen(buy, static_cast<int>(i));
    _closeButton->Listen(close);
    ListenClose(close);
}
void WatchBuyWindow::Unlisten() {
    for (const auto& button : _buttons) button->Unlisten();
    _closeButton->Unlisten();
}
void WatchBuyWindow::DisableAllButtons() {
    for (const auto& button : _buttons) button->Object().SetActive(false);
}
void WatchBuyWindow::SetButton(int amount, const std::string& cost, std::size_t index) {
    // Icons count from 1: index 0 takes "watch_inapp_01". An index beyond the buttons set up in
    // the window throws here, before anything is shown.
    _buttons.at(index)->Set(engine::ToText(amount), cost, "watch_inapp_0" + engine::ToText(index + 1));
    _buttons[index]->Object().SetActive(true);
}

// A single one is for a video the first times, and for money after that.
void WatchBuyManager::Show() {
    const bool forVideo = _watchBuyForVideoSaver.CanVideoShow();
    // The list holds pointers to the database's own items, so those must stay in place while the
    // window or a payment is using them.
    _myItems.clear();
    for (const shop::IAPItem& item : _iaPsData.GetAll()) {
        if (!engine::Contains(item.Uid, "watch")) continue;
        // Packs of more than one watch are listed whatever they cost. Of the single ones, with a
        // video allowed the item of cost 0 passes and a priced one doesn't; after that it's the
        // other way round.
        if (item.Rewards.at(0).Amount != 1 || (item.Cost == 0) == forVideo) _myItems.push_back(&item);
    }
    // Buttons left over from a longer list would stay visible otherwise, since SetButton turns on
    // just those it fills.
    _view->DisableAllButtons();
    for (std::size_t i = 0; i < _myItems.size(); ++i) {
        const shop::Valuable& reward = _myItems[i]->Rewards.at(0);
        // The free part is left out of the number shown, though Give adds the whole: with Amount
        // 12 and AmountFree 2 the button says 10 and the player gets 12.
        _view->SetButton(reward.Amount - reward.AmountFree,
                         _myItems[i]->Cost > 0 ? _marketProxy.Price(_myItems[i]->Uid) : "", i);
    }
    Extends::Show();
}

void WatchBuyManager::Listen() {
    _view->Listen({this, &WatchBuyManager::OnBuy}, {this, [this] { _windows.Close<WatchBuyManager>(); }});
}

void WatchBuyManager::OnBuy(int index) {
    // Refers to the item itself and not to its place in _myItems, so the callbacks below still
    // have the right offer if Show refills the list meanwhile.
    const shop::IAPItem& offer = *_myItems.at(static_cast<std::size_t>(index));
    if (offer.Cost > 0)
        return _marketProxy.Buy(offer.Uid,
                                {this,
                                 [this, &offer](const shop::Goods&, shop::Response response) {
                                     // Without success nothing is given and the window stays open
                                     // for another try.
                                     if (shop::MarketResponse::IsSuccess(response)) Give(offer, "purchase");
                                 }},
                                "WatchWindow");
    _advertiseShow.ShowVideo("WatchWindow", {this, [this, &offer] {
                                                 // Counted when the video calls back, not at the
                                                 // click, so a video that never does so doesn't use
                                                 // up one of the allowed ones.
                                                 _watchBuyForVideoSaver.IncShow();
                                                 Give(offer, "video");
                                             }});
}
void WatchBuyManager::Give(const shop::IAPItem& offer, const std::string& source) {
    _watchManager.Add(offer.Rewards.at(0).Amount);
    // Set before the window closes, so whatever reacts to the closing already finds "purchase" or
    // "video" here.
    RespawnWatchFrom = source;
    _windows.Close<WatchBuyManager>();
}

}  // namespace player

COMPONENT(player::WatchBuyButton)
COMPONENT(player::WatchBuyWindow)
SERVICE(player::WatchBuyManager)
