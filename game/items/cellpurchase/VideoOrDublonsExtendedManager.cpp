/*
 * Runs the popup that sells a cell for one of three currencies or for watched videos. Open stores
 * the offer and picks the block for its type, SetView fills that block, and Listen ties its
 * buttons to the ways of paying. The ways of paying all end in the callback from Paid, which
 * closes the window and then calls OnBuy. An answer may come after another offer was opened, so
 * those callbacks carry copies instead of reading _value.
 */
#include "game/items/cellpurchase/VideoOrDublonsExtendedManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/adverts/IVideoWatchSaver.h"
#include "game/framework/localization/Localization.h"
#include "game/money/coins/CoinsValue.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace items {

// --- The view ---

void VideoOrDublonsExtendedBlockView::Listen(engine::Callback<> onBuy, engine::Callback<> onVideo,
                                             engine::Callback<> onFerrite, engine::Callback<> onSoft) {
    _buyButton->Listen(std::move(onBuy));
    _videoButton->Listen(std::move(onVideo));
    // These two buttons are optional in a block; the hard currency and video buttons above must be
    // there.
    if (_ferriteButton) _ferriteButton->Listen(std::move(onFerrite));
    if (_softButton) _softButton->Listen(std::move(onSoft));
}
void VideoOrDublonsExtendedBlockView::Unlisten() {
    for (const auto& each : {_buyButton, _videoButton, _ferriteButton, _softButton})
        if (each) each->Unlisten();
}
void VideoOrDublonsExtendedBlockView::Set(const VideoOrDublonsExtendedValue& value, const std::string& videosWatched) {
    // A cost of 0 hides the button, which is how an offer leaves out a way of paying.
    auto set = [](const auto& button, const auto& text, int cost) {
        if (button) button->Object().SetActive(cost > 0);
        if (text) text->SetText(engine::ToText(cost));
    };
    set(_buyButton, _costText, value.CostHard);
    set(_ferriteButton, _costFerriteText, value.CostFerrite);
    set(_softButton, _costSoftText, value.CostSoft);
    set(_videoButton, _videoWatchText, value.MaxWatchVideo);
    // Replaces the bare number that the helper has just written, so this has to come after it.
    if (_videoWatchText) _videoWatchText->SetText(videosWatched);
}

VideoOrDublonsExtendedBlockView* VideoOrDublonsBaseWindowView::SetBlock(VideoOrDublonsTypeWindow type) {
    VideoOrDublonsExtendedBlockView* current = nullptr;
    // Goes on after a match, because the blocks of other types still have to be switched off.
    for (const auto& each : _blocks) {
        const bool isIt = each->TypeWindow == type;
        each->Object().SetActive(isIt);
        if (isIt && !current) current = each.Get();
    }
    if (!current) engine::LogError("no block for cells of the type " + engine::ToText(static_cast<int>(type)));
    return current;
}
void VideoOrDublonsBaseWindowView::Listen(engine::Callback<> onClose) {
    // The same callback serves the button and ListenClose, so it is copied here and moved only in
    // the next call.
    _closeButton->Listen(onClose);
    ListenClose(std::move(onClose));
}
void VideoOrDublonsBaseWindowView::Unlisten() { _closeButton->Unlisten(); }

// --- Its manager ---

void VideoOrDublonsExtendedManager::Open(VideoOrDublonsExtendedValue value) {
    // The block is chosen by the stored type and filled from the stored value, so storing comes
    // first.
    _value = std::move(value);
    if (_value.Analytics.empty()) _value.Analytics = "unknown";
    _block = _view->SetBlock(_value.WindowType);
    SetView();
}
void VideoOrDublonsExtendedManager::SetView() {
    if (!_block) return;
    // With a single video there is nothing to count, so the text stays empty. With 3 needed and 1
    // watched, the format gets 1 and 3.
    const std::string videos = _value.MaxWatchVideo == 1
                                   ? ""
                                   : engine::Format(_localization.Get("WatchVideo.Count"),
                                                    _watchSaver.GetWatchCount(_value.WatchKey), _value.MaxWatchVideo);
    _block->Set(_value, videos);
}

// Needs the block that Open has chosen; without one, closing is all that can be done here. The
// coin callbacks read their cost from _value at the tap.
void VideoOrDublonsExtendedManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
    if (_block)
        _block->Listen({this, &VideoOrDublonsExtendedManager::OnBuy}, {this, &VideoOrDublonsExtendedManager::OnVideo},
                       {this, [this] { OnCoins(money::CoinsType::Ferrite, _value.CostFerrite); }},
                       {this, [this] { OnCoins(money::CoinsType::Soft, _value.CostSoft); }});
}
void VideoOrDublonsExtendedManager::Unlisten() {
    // The view's own Unlisten covers just the close button, so the block's buttons are released
    // here.
    if (_block) _block->Unlisten();
    Extends::Unlisten();
}

// OnBuy is copied when the payment starts, so a late answer opens the cell that was paid for, even
// if _value has changed since. The window is closed first, so anything OnBuy opens comes after
// that.
engine::Callback<> VideoOrDublonsExtendedManager::Paid() {
    return {this, [this, onBuy = _value.OnBuy] {
                _windows.Close<VideoOrDublonsExtendedManager>();
                onBuy();
            }};
}
void VideoOrDublonsExtendedManager::OnBuy() {
    _dublonSignals.DublonSubtract.Fire(_value.CostHard, Paid(), {}, _value.Analytics);
}
void VideoOrDublonsExtendedManager::OnCoins(money::CoinsType type, int cost) {
    _coinsSub.Fire({.Type = type, .Quantity = cost, .Placement = _value.Analytics, .OnSuccessful = Paid()});
}
void VideoOrDublonsExtendedManager::OnVideo() {
    // The offer and its Paid callback are captured before the video runs, so the watch counts
    // under the key it was started for.
    _advertiseShow.ShowVideo(_value.Analytics, {this, [this, value = _value, paid = Paid()] {
                                                    _watchSaver.AddWatch(value.WatchKey);
                                                    // Tested after the new watch is added: with 3
                                                    // needed, a count of 2 refreshes the text, and 3
                                                    // pays. SetView shows the offer that is current by
                                                    // then.
                                                    if (_watchSaver.GetWatchCount(value.WatchKey) < value.MaxWatchVideo)
                                                        SetView();
                                                    else
                                                        paid();
                                                }});
}

}  // namespace items

COMPONENT(items::VideoOrDublonsExtendedBlockView)
COMPONENT(items::VideoOrDublonsBaseWindowView)
SERVICE(items::VideoOrDublonsExtendedManager)
TRAIT(items::VideoOrDublonsExtendedManager, ui::RequiredPauseSettings())
