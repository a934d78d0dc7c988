/*
 * Offers a box by video, for dublons or for free, and then hands its uid to the window where the
 * prize is drawn. A box that is earned or bought is put into the mail first, because that next
 * window takes it from there. Which buttons show depends on the type given to Open and on the
 * timer between videos, read anew each frame. The ways of getting a box meet in Turn, which goes
 * on only if this window is still on screen.
 */
#include "game/shop/lootboxes/SuperboxManagerBase.h"

#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/items/table/Items.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/shop/advanced/StopTimersManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace shop {
namespace {

constexpr const char* timer = "super_box";  // between two videos
constexpr int price = 5;                    // dublons

}  // namespace

// Only names the window to open, as a template argument, so a declaration is enough.
class SuperboxReceivePrizeManager;

// --- The window ---

void SuperboxWindow::Listen(const Actions& actions) {
    _closeButton->Listen(actions.OnClose);
    _openButton->Listen(actions.OnVideo);
    _goButton->Listen(actions.OnGo);
    _freeButton->Listen(actions.OnFree);
    _dublonButton->Listen(actions.OnDublon);
    ListenClose(actions.OnClose);
}
void SuperboxWindow::Unlisten() {
    for (const auto& each : {_closeButton, _openButton, _goButton, _freeButton, _dublonButton}) each->Unlisten();
}
void SuperboxWindow::Refresh(const std::vector<items::ItemForAdd>& prizes, items::Items& items) {
    for (std::size_t i = 0; i < _slots.size(); ++i) {
        _slots[i]->Show(i < prizes.size());
        if (i < prizes.size()) _slots[i]->Set(*items.Get(prizes[i].Uid), 0, prizes[i].Rare);
    }
}
// An Ordinary box shows the dublon button together with either the video button or the time left.
// A Free one has no close button, and Go has just its own and the close button.
void SuperboxWindow::ShowButtons(TypeSuperbox type, const std::string& timeToVideo) {
    const bool isSold = type == TypeSuperbox::Ordinary;
    _dublonButton->Object().SetActive(isSold);
    _openButton->Object().SetActive(isSold && timeToVideo.empty());
    _timerButton->SetActive(isSold && !timeToVideo.empty());
    _freeButton->Object().SetActive(type == TypeSuperbox::Free);
    _goButton->Object().SetActive(type == TypeSuperbox::Go);
    _closeButton->Object().SetActive(type != TypeSuperbox::Free);
    _timerText->SetText(timeToVideo);
}

// --- Its logic ---

SuperboxManagerBaseTransitions::SuperboxManagerBaseTransitions(ui::WindowsController& windows)
    : PrizeReceiver(windows.Window<SuperboxReceivePrizeManager, std::string>()) {}

// The prizes are picked once for each showing, from the value that Open has stored; Refresh
// touches only the buttons, so the strip doesn't change while he looks.
void SuperboxManagerBase::Show() {
    _view->Refresh(_dropContainers.GetRarePrizesFromContainer(_value.Uid, 3, -1, false, _random), _items);
    Refresh();
    WindowManager::Show();
}
void SuperboxManagerBase::Refresh() {
    const std::int64_t left = _stopTimers.GetCurrentTime(timer);
    _view->ShowButtons(_value.Type, left > 0 ? framework::TimeUtil::GetHMSOfTicks(left) : "");
}

void SuperboxManagerBase::Listen() {
    _view->Object().Updated().Listen(this, &SuperboxManagerBase::Refresh);
    // The check is needed although the button is hidden for a Free box, since ListenClose leads
    // here too.
    const engine::Callback<> close(this, [this] {
        if (_value.Type != TypeSuperbox::Free) CloseSelf();
    });
    // The value is copied when the video is asked for, so the reward belongs to that box even if
    // Open has stored another since.
    const engine::Callback<> video(this, [this] {
        _advertiseShow.ShowVideo("superbox", {this, [this, asked = _value] { OnVideo(asked); }},
                                 engine::ToText(_value.Type));
    });
    const engine::Callback<> go(this, [this] { _windows.CloseAllWindows(); });
    // Nothing is put into the mail here: a Free box is there already.
    const engine::Callback<> free(this, [this] {
        _value.OnVideoCompleted();
        Turn(_value);
    });
    // The box is added once the dublons are paid, and OnVideoCompleted isn't called on this way.
    const engine::Callback<> dublon(this, [this] {
        const engine::Callback<> paid(this, [this, asked = _value] {
            _mailManager.PutLootbox(asked.Uid, 1);
            Turn(asked);
        });
        _dublonSignals.DublonSubtract.Fire(price, paid, {}, "superbox");
    });
    _view->Listen({.OnClose = close, .OnVideo = video, .OnGo = go, .OnFree = free, .OnDublon = dublon});
}
void SuperboxManagerBase::Unlisten() {
    _view->Object().Updated().Unlisten(this);
    WindowManager::Unlisten();
}

// The box is his in the frame in which he has earned it. It is opened at once where he still waits for that.
void SuperboxManagerBase::OnVideo(const SuperboxWindowValue& asked) {
    // Started before anything else, so the next Refresh shows the time left instead of the video
    // button.
    _stopTimers.Start(timer);
    _mailManager.PutLootbox(asked.Uid, 1);
    _statisticsAdd.Fire("WatchVideoSuperbox", 1);
    asked.OnVideoCompleted();
    Turn(asked);
}
// If he has left the window meanwhile, nothing opens and the box waits in the mail.
void SuperboxManagerBase::Turn(const SuperboxWindowValue& value) {
    if (!_view->Object().ActiveInScene()) return;
    CloseSelf();
    _transitions.PrizeReceiver.Fire(value.Uid);
}

}  // namespace shop

COMPONENT(shop::SuperboxWindow)
SERVICE(shop::SuperboxManagerBase)
SERVICE(shop::SuperboxManagerBaseTransitions)
TRAIT(shop::SuperboxManagerBase, ui::RequiredPauseSettings())
