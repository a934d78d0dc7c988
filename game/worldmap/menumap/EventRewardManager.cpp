#include "game/worldmap/menumap/EventRewardManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/save/PlayerManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/PriceButtons.h"
#include "game/worldmap/menumap/MapEventsManager.h"

#include <algorithm>

namespace worldmap {

void UIIslandRewardCell::Set(const std::string& icon, const std::string& amount) {
    ui::UISupport::SetSprite(_icon.Get(), icon);
    _amount->SetText(amount);
}

void UIRewardView::SetReward(int index, const std::string& icon, const std::string& amount) {
    if (index < static_cast<int>(_rewards.size())) _rewards[static_cast<std::size_t>(index)]->Set(icon, amount);
}
void UIRewardView::SetDoubleButtonActive(bool active) { _double->Object().SetActive(active); }
void UIRewardView::SetDublon(int dublons) { _dublons->SetDublon(dublons); }
void UIRewardView::Listen(engine::Callback<> take, engine::Callback<> twice) {
    _take->Listen(std::move(take)), _double->Listen(std::move(twice));
}
void UIRewardView::Unlisten() { _take->Unlisten(), _double->Unlisten(); }

void EventRewardManager::Open(std::string uid) {
    _currentEvent = std::move(uid);
    _rewards.clear();
    const EventData* event = _eventsManager.GetEvent(_currentEvent);
    if (!event) return;
    for (const std::string& each : event->Rewards)
        if (const items::Item* item = _itemsDb.Get(each))
            _rewards.push_back(
                items::ItemForAdd::Of(*item, std::min(_eventsManager.GetRandomAmount() + 1, item->StackSize)));
}
void EventRewardManager::Listen() {
    ShowRewards();
    _view->SetDoubleButtonActive(_advertise.IsVideoReady());
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    _view->SetDublon(player ? player->Dublon : 0);
    _view->Listen({this, &EventRewardManager::OnTake}, {this, &EventRewardManager::OnDouble});
}
void EventRewardManager::ShowRewards() {
    for (int i = 0; i < static_cast<int>(_rewards.size()); ++i) {
        const items::ItemForAdd& each = _rewards[static_cast<std::size_t>(i)];
        _view->SetReward(i, each.Icon, engine::ToText(each.Quantity));
    }
}

void EventRewardManager::OnDouble() {
    _advertise.ShowVideo("islands", {this, [this] {
                                         for (items::ItemForAdd& each : _rewards)
                                             each.Quantity =
                                                 std::min(each.Quantity * 2, _itemsDb.Get(each.Uid)->StackSize);
                                         ShowRewards();
                                         _analytics.Event("map.islands.double");
                                         OnTake();
                                     }});
}
// Rewards that find no room come by mail: the expedition is over, and brings them only once.
void EventRewardManager::OnTake() {
    if (_rewards.empty()) return;
    items::AddItemData data{.Items = std::exchange(_rewards, {}), .IfNotEnoughPlaceThenSendToMail = true};
    _addItem.Fire(data);
    _eventsManager.FinishEvent(_currentEvent);
    _analytics.Event("map.islands.done", {{"name", _currentEvent}});
    CloseSelf();
}

}  // namespace worldmap

COMPONENT(worldmap::UIIslandRewardCell)
COMPONENT(worldmap::UIRewardView)
SERVICE(worldmap::EventRewardManager)
TRAIT(worldmap::EventRewardManager, ui::OpensWithSound{"Reward"})
