/*
 * Moves saved storages to a smaller layout and hands back what no longer fits. The changer empties
 * cells into two shared lists, FromBelt and FromBackpack, before it resizes. Initialize later
 * sends each list as a signal, so it has to run after the changes. Bullets are converted within
 * their own storage and don't pass through the lists.
 */
#include "game/items/dormant/InventoryLayout.h"

#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"

namespace items {
namespace {

constexpr int BeltSize = 3, Pockets = 10, PocketsWithBackpack = 15;

void TakeOut(Cell& cell, std::vector<ItemForAdd>& taken) {
    if (!cell.Thing) return;
    taken.push_back({.Uid = cell.Thing->Uid.Uid, .Quantity = cell.Quantity});
    cell.Reset();
}
// The last place, index 2, takes only a backpack; 0 and 1 take tools and both kinds of weapon.
bool BelongsOnBelt(const Item& item, int index) {
    using enum ThingClass;
    return index == BeltSize - 1 ? item.Kind == Backpack
                                 : item.Kind == Tools || item.Kind == Weapon || item.Kind == LongrangedWeapon;
}

}  // namespace

void AddItemAfterSetNewInterface::Initialize() {
    for (auto* taken : {&FromBelt, &FromBackpack}) {
        // The exchange empties the shared list before the signal goes out, so a second run gives
        // nothing twice.
        std::vector<ItemForAdd> things = std::exchange(**taken, {});
        if (things.empty()) continue;
        AddItemData data{.Items = std::move(things), .IfNotEnoughPlaceThenSendToMail = true};
        _addItemGroup.Fire(data);
    }
}

void InventoryLayoutChanger::ChangeBelt() {
    IStorage* belt = _storages.GetSavedContainer("Belt");
    if (!belt) return;
    for (int i = 0; i < belt->Length(); ++i)
        if (Cell& cell = belt->At(i); cell.Thing && (i >= BeltSize || !BelongsOnBelt(*cell.Thing, i)))
            TakeOut(cell, *AddItemAfterSetNewInterface::FromBelt);
    // Comes after the loop, which has already taken out what lay beyond the third place.
    belt->Resize(BeltSize);
    belt->At(0).Selected = true;
    belt->Fire();
}

void InventoryLayoutChanger::ChangeBackpack() {
    IStorage* pockets = _storages.GetSavedContainer("Backpack");
    if (!pockets || pockets->Length() <= Pockets) return;
    std::vector<ItemForAdd>& taken = *AddItemAfterSetNewInterface::FromBackpack;
    // With 20 pockets the backpack is added, then places 10 to 19 are emptied; with 15 they are
    // emptied without it.
    if (pockets->Length() > PocketsWithBackpack) taken.push_back({.Uid = "StartBackpack", .Quantity = 1});
    for (int i = Pockets; i < pockets->Length(); ++i) TakeOut(pockets->At(i), taken);
    pockets->Resize(Pockets);
    pockets->Fire();
}

void InventoryLayoutChanger::ChangeBulletOnAmmo() {
    for (IStorage* storage : _storages.GetAllSavedContainers()) {
        int count = 0;
        for (Cell& cell : storage->Cells())
            if (cell.Thing && (cell.Thing->Uid.Uid == "Bullet" || cell.Thing->Uid.Uid == "RifleAmmo"))
                count += cell.Quantity, cell.Reset();
        // Put waits until the loop is over, so freed cells can be used: 30 "Bullet" and 12
        // "RifleAmmo" become 42 "Ammo".
        if (count) StackContainer(*storage, _items).Put(ThingType("Ammo"), count);
    }
}

}  // namespace items
