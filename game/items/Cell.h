#pragma once
#include "game/items/Item.h"

namespace items {

// One place for one kind of item, with what belongs to the things held.
struct Cell {
    const Item* Thing = nullptr;
    int Quantity = 0;
    int Durability = 0;  // -1: broken
    int Rare = 0, Stars = 0;
    int ArtefactUnique = 0, BagUnique = 0;  // 0: none
    bool IsBlocked = false;
    bool operator==(const Cell&) const = default;

    bool IsEmpty() const { return !Thing && !IsBlocked; }
    // In place of what was there; without a durability the thing is as new.
    void Set(const Item* item, int count = 1, int durability = 0, int rare = 0, int stars = 0) {
        *this = {.Thing = item, .Quantity = count, .Rare = rare, .Stars = stars, .IsBlocked = IsBlocked};
        if (item) Durability = durability ? durability : item->Durability;
    }
    void Reset() { *this = {.IsBlocked = IsBlocked}; }
};

}  // namespace items
