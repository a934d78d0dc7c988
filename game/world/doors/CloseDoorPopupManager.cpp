#include "game/world/doors/CloseDoorPopupManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/doors/HeldKeys.h"

namespace world {

void CloseDoorPopupView::Listen(engine::Callback<> key, engine::Callback<> video, engine::Callback<> dublons,
                                engine::Callback<> close) {
    _keyButton->Listen(std::move(key));
    _videoButton->Listen(std::move(video));
    _hardCoinsButton->Listen(std::move(dublons));
    _closeButton->Listen(close);
    ListenClose(std::move(close));
}
void CloseDoorPopupView::Unlisten() {
    for (const auto& each : {_keyButton, _videoButton, _hardCoinsButton, _closeButton}) each->Unlisten();
}
void CloseDoorPopupView::SetKeys(const std::string& text) { _keysCounterText->SetText(text); }

void CloseDoorPopupManager::Open(CloseDoorPopupValue value) {
    _value = std::move(value);
    _view->SetKeys(engine::Format(_localization.Get("Keys", "In"), _keys.Count()));
}
void CloseDoorPopupManager::Listen() {
    const engine::Callback<> paid(this, &CloseDoorPopupManager::OnPaidOtherwise);
    _view->Listen({this, &CloseDoorPopupManager::OnKey},
                  {this,
                   [this] {
                       _advertiseShow.ShowVideo("open_door", {this, &CloseDoorPopupManager::OnPaidOtherwise});
                   }},
                  {this, [this, paid] { _dublons.DublonSubtract.Fire(HARD_COST, paid, {}, "open_door"); }},
                  {this, [this] {  // who keeps his key for later lacks none
                       Close(_keys.Count() > 0 ? engine::Callback<>() : _value.OnClose);
                   }});
}

void CloseDoorPopupManager::OnKey() {
    const items::Item* key = _items.Get(ITEM_FOR_OPEN);
    if (!key) return;
    _tryRemoveItems.Fire({.Ingredients = {{.Thing = key->Uid, .Item = key, .Amount = 1}},
                          .OnEnough = {this,
                                       [this] {
                                           _removeItem.Fire(ITEM_FOR_OPEN, 1, "open_door");
                                           Close(_value.OnSuccess);
                                       }},
                          .Placement = "buy.Key.hack",
                          .RecipeUid = ITEM_FOR_OPEN});
}
void CloseDoorPopupManager::OnPaidOtherwise() {
    _statisticsAdd.Fire("item.add.Key", 1);
    Close(_value.OnSuccess);
}
void CloseDoorPopupManager::Close(const engine::Callback<>& then) {
    const engine::Callback<> call = then;
    CloseSelf();
    call();
}

}  // namespace world

COMPONENT(world::CloseDoorPopupView)
SERVICE(world::CloseDoorPopupManager)
