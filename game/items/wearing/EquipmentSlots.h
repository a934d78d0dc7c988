#pragma once
// What the player holds and wears: the belt has his first and second hand and the worn backpack, the equipment a place
// each for head, body, legs and feet.

#include "engine/container/Container.h"

#include <string>

namespace app {
struct AddItemGroup;
struct ItemsRefresh;
struct PlayerBackpackActivate;
}  // namespace app
namespace quests {
class ChangerRightHandAfterGetItem;
}

namespace items {

class Items;
class PlayerBackpacksManager;
struct Cell;
struct IStorage;
struct Item;
struct ItemForAdd;

struct EquipmentSlotsNeeds {
    using FromContainer = void;
    PlayerBackpacksManager& _playerBackpacks;
    Items& _items;
    quests::ChangerRightHandAfterGetItem& _changerRightHand;
    app::AddItemGroup& _addItemGroup;
    app::PlayerBackpackActivate& _playerBackpackActivate;
    app::ItemsRefresh& _itemsRefresh;
};

class EquipmentSlots final : public engine::Implements<>, EquipmentSlotsNeeds {
public:
    explicit EquipmentSlots(EquipmentSlotsNeeds needs) : EquipmentSlotsNeeds(needs) {}

    static bool IsItemForBelt(const Item& item);                         // tools and weapons
    static bool IsItemForSecondCellBelt(const Item& item);               // the same, and what heals
    static int ClothIndex(const Item& item);                             // in the equipment; -1 for what is no clothes
    bool Accepts(IStorage& storage, int index, const Item& item) const;  // any other storage takes all

    // Puts a new thing where it is worn. False, and nothing has changed, where no place is free or the worn backpack
    // is as large; a smaller one comes back with all that finds no room in the new one.
    bool HasPlaceFor(const Item& item) const;  // where DistributionItemOnBelt would put it
    bool DistributionItemOnBelt(const ItemForAdd& thing, const std::string& placement);

private:
    bool WearBackpack(const Item& item, const ItemForAdd& thing, const std::string& placement);
    Cell* FreeCell(const Item& item) const;
};

}  // namespace items
