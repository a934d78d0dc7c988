#include "game/loot/containers/CloseDropPopupManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/loot/drops/IDropGenerator.h"
#include "game/world/doors/HeldKeys.h"
#include "game/world/places/MapLocationManager.h"

#include <algorithm>

namespace loot {

CloseDropPopupManager::CloseDropPopupManager(CloseDropPopup* view, CloseDropPopupManagerNeeds needs)
    : Extends(view),
      CloseDropPopupManagerNeeds(needs),
      _backpack(_windows.Window<items::BackpackManager, std::string>()) {}

void CloseDropPopupManager::Show() {
    _current = {_containers.Current(), _containers.CurrentObject()};
    _isShown = true;
    Extends::Show();
    if (!_current.Container) return;
    const Container& container = *_current.Container;
    // The prizes that the window shows: one that really lies in the crate comes first.
    constexpr std::size_t shown = 3;
    std::vector<const items::Item*> prizes;
    for (const items::Cell& cell : container.ItemsToDrop->Cells())
        if (cell.Thing && prizes.empty() && cell.Thing->Kind != items::ThingClass::Coins) prizes.push_back(cell.Thing);
    for (const auto& each : _table.GetRarePrizesFromContainer(container.Uid, shown, _random))
        if (const items::Item* prize = _items.Get(each.Item);
            prizes.size() < shown && !std::ranges::count(prizes, prize))
            prizes.push_back(prize);
    _view->SetItems(prizes);
    _view->SetIcon(container.Icon);
    _maxVideo = container.VideoRequired;
    _view->SetCosts(container.DublonsRequired, container.KeysRequired, _keys.Count(), container.VideoRequired);
}
void CloseDropPopupManager::Hide(engine::Callback<> onComplete) {
    _isShown = false;
    Extends::Hide(std::move(onComplete));
}
void CloseDropPopupManager::Listen() {
    _view->Listen({this, &CloseDropPopupManager::OnKey}, {this, &CloseDropPopupManager::OnVideo},
                  {this, [this] { OnSuccess(_current, "Free"); }}, {this, &CloseDropPopupManager::OnDublon},
                  {this, [this] { CloseSelf(); }});
}

void CloseDropPopupManager::OnKey() {
    const items::Item* key = _items.Get(ITEM_FOR_OPEN);
    _tryRemoveItems.Fire({.Ingredients = {{.Thing = key->Uid, .Item = key, .Amount = 1}},
                          .OnEnough = {this,
                                       [this, asked = _current] {
                                           if (!asked.Container || asked.Container->CloseDropAlreadyOpened) return;
                                           _removeItem.Fire(ITEM_FOR_OPEN, 1, "CloseDropcontainer");
                                           OnSuccess(asked, "keys");
                                       }},
                          .OnNotEnough = {this, [this] { CloseSelf(); }},
                          .Placement = "buy.Key.hack",
                          .RecipeUid = ITEM_FOR_OPEN});
}
void CloseDropPopupManager::OnDublon() {
    if (!_current.Container) return;
    _dublons.DublonSubtract.Fire(_current.Container->DublonsRequired,
                                 {this, [this, asked = _current] { OnSuccess(asked, "dublon"); }}, {},
                                 "open.dropcontainer-" + _current.Container->Uid);
}
void CloseDropPopupManager::OnVideo() {
    if (!_current.Container) return;
    _advertiseShow.ShowVideo("open.dropcontainer", {this, [this, asked = _current] { OnVideoSeen(asked); }},
                             _current.Container->Uid);
}
void CloseDropPopupManager::OnVideoSeen(const Asked& asked) {
    if (!asked.Container || !asked.Object || asked.Container->VideoRequired < 1) return;
    const int left = --asked.Container->VideoRequired;
    _generator.SetDropContainerState(*asked.Object, *asked.Container);
    if (asked.Container == _current.Container) _view->SetVideoCost(_maxVideo - left, _maxVideo);
    if (!left) OnSuccess(asked, "video.ads");
}

void CloseDropPopupManager::OnSuccess(const Asked& asked, const std::string& openType) {
    if (!asked.Container || !asked.Object || asked.Container->CloseDropAlreadyOpened) return;
    Container& container = *asked.Container;
    _containers.Break(container);
    _generator.SetDropContainerState(*asked.Object, container);
    _onOpenCommand.Fire(container);
    _analytics.SendOpenDropContainer(*world::MapLocationManager::CurrentLocation, container.Uid, openType);
    if (!_isShown || asked.Container != _current.Container) return;  // he has gone on meanwhile
    CloseSelf();
    _backpack.Fire("DropContainer");
}

}  // namespace loot

SERVICE(loot::CloseDropPopupManager)
