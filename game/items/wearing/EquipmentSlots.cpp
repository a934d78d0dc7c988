#include "game/items/wearing/EquipmentSlots.h"

#include "engine/container/Service.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/table/Items.h"
#include "game/quests/core/ChangerRightHandAfterGetItem.h"

namespace items {
namespace {

void PutNew(Cell& cell, const Item& item, const ItemForAdd& thing) {
    cell.Put(item, 1, thing.Durability, thing.Rare, thing.Stars, thing.ArtefactUnique);
}

}  // namespace

bool EquipmentSlots::IsItemForBelt(const Item& item) {
    using enum ThingClass;
    return item.Kind == Tools || item.Kind == Weapon || item.Kind == LongrangedWeapon || item.Kind == ThrowingWeapon;
}
bool EquipmentSlots::IsItemForSecondCellBelt(const Item& item) {
    return IsItemForBelt(item) || item.Group == ThingGroup::Health;
}
int EquipmentSlots::ClothIndex(const Item& item) {
    return item.Kind < ThingClass::Hat || item.Kind > ThingClass::Boots
               ? -1
               : static_cast<int>(item.Kind) - static_cast<int>(ThingClass::Hat);
}
bool EquipmentSlots::Accepts(IStorage& storage, int index, const Item& item) const {
    if (&storage == &_playerBackpacks.GetEquipmentStorage()) return index == ClothIndex(item);
    if (&storage != &_playerBackpacks.GetBeltStorage()) return true;
    switch (index) {
        case 0:
            return IsItemForBelt(item);
        case 1:
            return IsItemForBelt(item) || item.Kind == ThingClass::Consumable;
        case 2:
            return item.Kind == ThingClass::Backpack;
        default:
            return false;
    }
}

bool EquipmentSlots::HasPlaceFor(const Item& item) const {
    if (item.Kind != ThingClass::Backpack) return FreeCell(item);
    const Cell& worn = _playerBackpacks.WornBackpack();
    const auto size = [this](const Item& each) { return _playerBackpacks.GetSizeBackpackForItem(each.Uid.Uid); };
    return !worn.IsBlocked() && size(item) > (worn.Thing ? size(*worn.Thing) : 0);
}
bool EquipmentSlots::DistributionItemOnBelt(const ItemForAdd& thing, const std::string& placement) {
    const Item* item = _items.Get(ThingType(thing.Uid));
    if (!item) return false;
    if (item->Kind == ThingClass::Backpack) {
        if (!WearBackpack(*item, thing, placement)) return false;
    } else {
        Cell* cell = FreeCell(*item);
        if (!cell) return false;
        PutNew(*cell, *item, thing);
        IStorage& belt = _playerBackpacks.GetBeltStorage();
        _changerRightHand.ReplaceWorse(belt, thing);
        (IsItemForBelt(*item) ? belt : _playerBackpacks.GetEquipmentStorage()).Fire();
    }
    _itemsRefresh.Fire();
    return true;
}
Cell* EquipmentSlots::FreeCell(const Item& item) const {
    const int cloth = ClothIndex(item);
    if (cloth < 0 && !IsItemForBelt(item)) return nullptr;
    IStorage& storage = cloth < 0 ? _playerBackpacks.GetBeltStorage() : _playerBackpacks.GetEquipmentStorage();
    for (const int index : {std::max(cloth, 0), cloth < 0 ? 1 : cloth})
        if (storage.At(index).IsEmpty()) return &storage.At(index);
    return nullptr;
}
bool EquipmentSlots::WearBackpack(const Item& item, const ItemForAdd& thing, const std::string& placement) {
    Cell& worn = _playerBackpacks.WornBackpack();
    if (!HasPlaceFor(item)) return false;

    _playerBackpacks.TransferItemsFromCurrentToBackpack(thing.Uid);
    AddItemData former{.Items = ItemsForAdd(worn), .Placement = placement, .IfNotEnoughPlaceThenSendToMail = true};
    worn.Reset();
    PutNew(worn, item, thing);
    _playerBackpacks.GetBeltStorage().Fire();
    _playerBackpackActivate.Fire(true, thing.Uid);
    if (!former.Items.Items.empty()) _addItemGroup.Fire(former);
    return true;
}

}  // namespace items

SERVICE(items::EquipmentSlots)
