#pragma once
#include "engine/core/Life.h"
#include "game/items/table/Item.h"

#include <limits>

namespace ui {
struct AlertsShow;
}

namespace items {

// What lies in a cell, and moves whole.
struct CellContent {
    const Item* Thing = nullptr;
    int Quantity = 0;
    int Durability = 0;  // -1: broken
    int Ammo = 0, MagazineCapacity = 0;
    bool NeedToReload = false;
    int Rare = 0, Stars = 0;
    int ArtefactUnique = 0, BagUnique = 0;  // 0: none
    bool operator==(const CellContent&) const = default;
};

// One place for one kind of item. It stays where it is as long as its storage has it: widgets and the selection hold it
// by Ref. Whoever changes a cell calls Fire of its storage.
struct Cell final : engine::Trackable, CellContent {
    int StackSize = std::numeric_limits<int>::max();  // the cell's own limit, beside its thing's
    bool Selected = false;
    engine::Callback<> OnUpdateDurability;  // for one widget: after wear and repair

    bool IsBlocked() const { return _isBlocked; }  // not the player's yet
    void SetBlocked(bool blocked) { _isBlocked = blocked, _isAvailable = !blocked; }
    bool IsAvailable() const { return _isAvailable; }  // for what the open window takes
    void SetAvailable(bool available) { _isAvailable = available; }

    bool IsEmpty() const { return !Thing && !_isBlocked; }
    bool IsBroken() const { return Durability < 0; }
    float DurabilityPercent() const;  // 0 to 1
    bool Contains(const ThingType& thing) const { return Thing && Thing->Is(thing); }
    bool EqualByThingClass(ThingUse use) const { return Thing && Thing->Use == use; }

    // A durability of 0 means a new thing's. Put keeps to the rules of Add, and leaves a blocked cell alone.
    void Put(const Item& item, int count = 1, int durability = 0, int rare = 0, int stars = 0, int artefactUnique = 0,
             int bagUnique = 0);
    void Set(const Item* item, int count = 1, int durability = 0, int rare = 0, int stars = 0);  // whatever was there
    void Add(int count = 1);        // at least 1; no more than a stack, but for what is built
    void UnsafeAdd(int count = 1);  // at least 1
    void Remove(int count);         // throws when there are fewer
    void Reset();                   // stays blocked, and keeps its limit
    void CopyFrom(const Cell& other);
    void Swap(Cell& other);  // does nothing if the other is empty

    void Repair();
    void Repair(int durability);
    void UseItem(ui::AlertsShow& alerts, int value = 1, bool withDestroy = false);  // else a worn out one stays broken
    void RemoveAmmo(int value = 1);
    void ResetAmmo() { Ammo = 0, NeedToReload = false; }

private:
    bool _isBlocked = false, _isAvailable = true;
};

}  // namespace items
