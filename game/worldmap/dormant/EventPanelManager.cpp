/*
 * Fills a panel for one map event and acts on its buttons. Open looks the event up, keeps its uid
 * in _active and writes the fixed texts, costs and rewards; Tick then refreshes the countdown, the
 * choice of buttons and the dublon balance while the panel is visible in the scene. The start and
 * speed-up handlers change the event through the events manager and leave the view alone, so their
 * effect appears with a later Tick.
 */
#include "game/worldmap/dormant/EventPanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/render/Sprite.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/save/PlayerManager.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/items/table/Items.h"
#include "game/ui/widgets/PriceButtons.h"
#include "game/worldmap/menumap/EventRewardManager.h"
#include "game/worldmap/menumap/LocationEventsSetting.h"
#include "game/worldmap/menumap/MapEventsManager.h"
#include "game/worldmap/menumap/MapSignals.h"

namespace shop {
class BankManager;
}

namespace worldmap {

void UIDublonButton::SetPrice(int price, bool isEnough) {
    // The colour tag goes into the text itself: a price of 30 that can't be met becomes
    // "<color=#ff5040>30</color>". Only the look changes here; the button still takes presses.
    _price->SetText(engine::Format(isEnough ? "{0}" : "<color=#ff5040>{0}</color>", price));
    _background->SetSprite(isEnough ? _active : _deactive);
}

// --- The view ---

void EventPanel::Listen(engine::Callback<> start, engine::Callback<> takeReward, engine::Callback<> speedUp,
                        engine::Callback<> close, engine::Callback<> bank) {
    _action->Listen(std::move(start)), _getReward->Listen(std::move(takeReward));
    _speedUp->Listen(std::move(speedUp)), _close->Listen(std::move(close)), _dublonView->Listen(std::move(bank));
}
void EventPanel::Unlisten() {
    // A braced list in a loop needs one element type, so the first pointer is cast from
    // UIDublonButton to its base.
    for (ui::UISimpleButton* each :
         {static_cast<ui::UISimpleButton*>(_action.Get()), _getReward.Get(), _speedUp.Get(), _close.Get()})
        each->Unlisten();
    _dublonView->Unlisten();
}

void EventPanel::SetEvent(const std::string& title, const std::string& description, const EventSetting& row,
                          const EventData& event) {
    _titleText->SetText(title);
    _descriptionText->SetText(description);
    // The order must match _required, and that list may hold at most two texts, since its size
    // bounds the loop.
    const int required[] = {row.Hunger, row.Thirst};
    for (std::size_t i = 0; i < _required.size(); ++i) {
        _required[i]->SetText("-" + engine::ToText(required[i]));
        // Hides the parent, so whatever sits beside the number goes with it when the cost is zero.
        _required[i]->Object().Parent()->SetActive(required[i] != 0);
    }
    for (std::size_t i = 0; i < _rewards.size(); ++i) {
        // Slots past the last reward get null and are hidden: with two rewards and three slots,
        // the third is.
        const items::Item* item = i < event.Rewards.size() ? _itemsDB->Get(event.Rewards[i]) : nullptr;
        _rewards[i]->Show(item);
        if (item) _rewards[i]->Set(*item, 1);
    }
}
void EventPanel::SetState(const EventData& event, bool canTravel, int secondsLeft) {
    // Splits the panel into four exclusive states: free to start, blocked by another event,
    // running, and finished. A started event with 0 seconds left doesn't run, so it offers the
    // reward.
    const bool runs = event.IsStart && secondsLeft > 0;
    _action->Object().SetActive(!event.IsStart && canTravel);
    _closed->SetActive(!event.IsStart && !canTravel);
    _timer->SetActive(runs);
    _speedUp->Object().SetActive(runs);
    _getReward->Object().SetActive(event.IsStart && !runs);
    _text->SetText(framework::TimeUtil::GetHMS(secondsLeft));
}
void EventPanel::SetDublon(int dublons, int price) {
    _dublonView->SetDublon(dublons);
    _action->SetPrice(price, dublons >= price);
}

// --- Its manager ---

EventPanelManager::EventPanelManager(EventPanel* view, EventPanelManagerNeeds needs, ui::WindowsController& windows)
    : Extends(view),
      EventPanelManagerNeeds(std::move(needs)),
      _eventReward(windows.Window<EventRewardManager, std::string>()),
      _bank(windows.Window<shop::BankManager, std::string>()) {}

void EventPanelManager::Listen() {
    _view->Listen({this, &EventPanelManager::OnStartEvent}, {this, [this] { _eventReward.Fire(_active); }},
                  {this, &EventPanelManager::OnSpeedUp}, {this, [this] { _misclick.Fire(); }},
                  {this, [this] { _bank.Fire("Money"); }});
}

void EventPanelManager::Open(const std::string& uid) {
    const EventData* event = _events.GetEvent(uid);
    // An unknown uid clears _active, which makes Tick return early until another Open succeeds.
    _active = event ? uid : "";
    if (!event) return;
    _view->SetEvent(_localization.Get(uid, "Name"), _localization.Get(uid, "Description"), *_eventsSetting.Get(uid),
                    *event);
    // Refreshes at once if the panel is already visible, so that it doesn't show the former
    // event's state until the next tick.
    Tick();
}
void EventPanelManager::Tick() {
    if (_active.empty() || !_view || !_view->Object().ActiveInScene()) return;
    const EventData* event = _events.GetEvent(_active);
    if (!event) return;
    _view->SetState(*event, !_events.IsEventStarted(), _events.GetRemainingTime(_active));
    // A new player's record isn't read; his balance counts as 0.
    const app::PlayerJson* player = _player.IsNewPlayer() ? nullptr : _player.GetPlayerJson();
    _view->SetDublon(player ? player->Dublon : 0, event->DublonPrice);
}

void EventPanelManager::OnStartEvent() {
    const EventData* event = _events.GetEvent(_active);
    // Checked again on the press, because the button is only as fresh as the last Tick.
    if (!event || _events.IsEventStarted()) return;
    _dublonSignals.DublonSubtract.Fire(event->DublonPrice,
                                       {this,
                                        [this, uid = _active] {
                                            // Runs from the payment's callback. The uid is a copy,
                                            // so opening another event meanwhile doesn't change
                                            // which one starts.
                                            _events.StartEvent(uid);
                                            _analyticsManager.Event("map.islands.start", {{"name", uid}});
                                        }},
                                       {}, "start_explore_old_island");
}
void EventPanelManager::OnSpeedUp() {
    _advertise.ShowVideo("speedup", {this, [this, uid = _active] { _events.QuickFinishEvent(uid); }});
}

}  // namespace worldmap

COMPONENT(worldmap::UIDublonButton)
COMPONENT(worldmap::EventPanel)
SERVICE(worldmap::EventPanelManager)
