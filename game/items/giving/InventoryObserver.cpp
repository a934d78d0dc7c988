#include "game/items/giving/InventoryObserver.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/bags/BagsManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/items/table/Items.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "game/offers/timeoffers/TimeOfferStates.h"
#include "game/quests/core/ChangerRightHandAfterGetItem.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace shop {
class AdvancedShopPurchasePopupManager;
}

namespace items {

static const std::string mailPlacement = "add_items";

InventoryObserver::InventoryObserver(InventoryObserverNeeds needs) : InventoryObserverNeeds(needs) {
    _addItemGroup.Listen(this, &InventoryObserver::OnAddItemGroup);
    _removeItem.Listen(this, &InventoryObserver::OnRemoveItem);
    _itemsRefresh.Listen(this, &InventoryObserver::OnItemsRefresh);
    _unloadLevel.Listen(this, &InventoryObserver::OnUnloadLevel);
}
void InventoryObserver::OnItemsRefresh() { _dataService.Save(); }  // with all that was exchanged for it
void InventoryObserver::OnUnloadLevel() {
    _addItemGroup.Unlisten(this);
    _removeItem.Unlisten(this);
}

void InventoryObserver::OnRemoveItem(const std::string& item, int amount, const std::string& /*placement*/) {
    _containersProxy.RemoveItem(item, amount, GetContainer());
    Refresh();
}

void InventoryObserver::OnAddItemGroup(AddItemData& data) {
    for (const ItemForAdd& each : data.Items.Items) _statisticsAdd.Fire("item.take." + each.Uid, each.Quantity);
    if (AddInInventory(data))
        data.OnSpaceEnough(true);
    else if (data.IfNotEnoughPlaceThenSendToMail)
        ToMail(data);
    else
        Refuse(data);
    Refresh();
}

// --- What finds a place ---

bool InventoryObserver::AddInInventory(AddItemData& data) {
    std::vector<ItemForAdd>& things = data.Items.Items;
    for (ItemForAdd& each : things) {
        each.ShadowQuantity = each.Quantity;
        if (!each.Uid.empty() && each.Quantity > 0) each.Quantity = AddItemInBackpack(GetContainer(), each, data);
    }
    bool all = true;
    for (const ItemForAdd& each : things) {
        if (each.Uid.empty()) continue;
        all &= each.Quantity < 1;
        if (const int placed = each.ShadowQuantity - each.Quantity; placed > 0) Report(data, each.Uid, placed);
    }
    return all;
}
void InventoryObserver::Report(const AddItemData& data, const std::string& thing, int quantity) {
    for (const char* key : {"item.add.", "achi.collect."}) _statisticsAdd.Fire(key + thing, quantity);
    if (!data.NoMessageOnScreen) _addItemMessage.Fire(thing, quantity);
    _analytics.GetItem(data.Placement, thing, quantity);
    _analytics.ResourcesGet(thing, quantity);
}

int InventoryObserver::AddItemInBackpack(const StackContainer& inventory, const ItemForAdd& thing,
                                         const AddItemData& from) {
    const Item* item = _items.Get(thing.Uid);
    if (_creditedItems.Credit(thing.Uid, item, thing.Quantity, from.Placement, from.IsTaken)) return 0;
    if (item && item->Kind == ThingClass::Backpack && _equipmentSlots.DistributionItemOnBelt(thing, from.Placement)) {
        ItemForAdd others = thing;
        return --others.Quantity ? PutOrdinary(inventory, others) : 0;
    }
    if (item && (item->Kind == ThingClass::SuperBox || item->Kind == ThingClass::LootBox)) {
        _mail.Send({thing.Uid, thing.Quantity}, mailPlacement);
        ShowReward(item->Icon, {});
        return 0;
    }
    if (item && item->Kind == ThingClass::Bag) {  // one, however many are told; no bag lies in a bag
        return _playerBackpacks.GetLargeBackpack().Put(thing.Uid, 1, 0, thing.Rare, thing.Stars, thing.ArtefactUnique,
                                                       thing.BagUnique)
                   ? 0
                   : 1;
    }
    return PutOrdinary(inventory, thing);
}
int InventoryObserver::PutOrdinary(const StackContainer& inventory, const ItemForAdd& thing) {
    const Item* item = _items.Get(ThingType(thing.Uid));
    if (!item) return thing.Quantity;
    const int held = inventory.Count(thing.Uid);
    if (inventory.Put(thing.Uid, thing.Quantity, thing.Durability, thing.Rare, thing.Stars, thing.ArtefactUnique,
                      thing.BagUnique)) {
        _changerRightHand.ReplaceWorse(inventory.Storage(), thing);
        return 0;
    }
    inventory.Storage().Fire();
    return thing.Quantity - (inventory.Count(thing.Uid) - held);
}

// --- What doesn't ---

void InventoryObserver::ToMail(AddItemData& data) {
    ItemsForAdd mail;
    for (ItemForAdd& each : data.Items.Items) {
        if (each.Uid.empty() || each.Quantity < 1) continue;
        const auto same = std::ranges::find(mail.Items, each.Uid, &ItemForAdd::Uid);
        if (same != mail.Items.end() && _items.Get(each.Uid)->Stackable())
            same->Quantity += each.Quantity;
        else
            mail.Items.push_back(each);
        each.Quantity = 0;
    }
    for (const ItemForAdd& each : mail.Items) _mail.Send(each, mailPlacement);
    auto told = [onSpaceEnough = data.OnSpaceEnough] { onSpaceEnough(false); };
    if (data.NoMessageAboutMail)
        told();
    else
        ShowReward("Offer_chest_04", {this, told});
}
void InventoryObserver::ShowReward(const std::string& icon, engine::Callback<> onClose) {
    using Popup = shop::AdvancedShopPurchasePopupManager;
    if (!_windows.Exists<Popup>()) return onClose();
    _windows.Window<Popup, shop::AdvancedShopPurchasePopupValue>().Fire(
        {.Type = shop::AdvancedShopPurchasePopupType::Reward,
         .Icon = ui::UISupport::GetSprite(_world, icon),
         .OnClose = std::move(onClose)});
}

void InventoryObserver::Refuse(const AddItemData& data) {
    ItemsForAdd placed;
    for (const ItemForAdd& each : data.Items.Items)
        if (each.ShadowQuantity != each.Quantity)
            placed.Items.emplace_back(each).Quantity = each.ShadowQuantity - each.Quantity;
    _alertsShow.Fire("InventoryFull");
    data.NoSpace(placed);
    if (!IsNeedSendBackpackOfferRequest(data.Items.Items)) return;
    if (_timeOfferStates.HasOrHadOffer("FirstBag"))
        _backpacksOfferNeed.Fire(false);
    else
        _statisticsAdd.Fire("open.Bag.offer", 1);
}
bool InventoryObserver::IsNeedSendBackpackOfferRequest(const std::vector<ItemForAdd>& things) {
    if (!_equipmentSlots.HasPlaceFor(*_items.Get("CoolBackpack"))) return false;  // there is no larger one
    if (_playerBackpacks.SelectedBackpack() || _noSpaceBefore)
        return things.size() > 1 || (things.size() == 1 && !_items.IsItemAfterUse(things.front().Uid));
    const StackContainer& backpack = _playerBackpacks.GetLargeBackpack();
    if (backpack.Contains("BigBackpack") || backpack.Contains("SmallBackpack")) return false;
    _statisticsAdd.Fire("first.time.no.space", 1);
    _noSpaceBefore = true;
    return false;
}

// --- The player's inventory ---

const StackContainer& InventoryObserver::GetContainer() {
    for (Cell& cell : _playerBackpacks.GetLargeBackpack().Cells())
        if (cell.Thing && cell.Thing->Kind == ThingClass::Bag && !cell.BagUnique) _bagsManager.GetBagStorage(cell);
    return _playerBackpacks.GetInventoryWithBags();
}
void InventoryObserver::Refresh() {
    std::vector<std::pair<const Item*, int>> held;
    for (const Cell& cell : GetContainer().Cells()) {
        if (!cell.Thing) continue;
        const auto known = std::ranges::find(held, cell.Thing, &std::pair<const Item*, int>::first);
        if (known == held.end())
            held.emplace_back(cell.Thing, cell.Quantity);
        else
            known->second += cell.Quantity;
    }
    for (const Item* item : _heldBefore)
        if (!std::ranges::count(held, item, &std::pair<const Item*, int>::first)) held.emplace_back(item, 0);
    _heldBefore.clear();
    for (const auto& [item, quantity] : held) {
        _statisticsSet.Fire("resource.available." + item->Uid.Uid, quantity);
        if (quantity) _heldBefore.push_back(item);
    }
    _itemsRefresh.Fire();
}

}  // namespace items

SERVICE(items::InventoryObserver)
