#pragma once
#include "game/items/table/Item.h"

namespace items {

// An amount of an item: in a recipe, a price, a start kit.
struct Ingredient {
    ThingType Thing;
    const items::Item* Item = nullptr;  // what Thing names, where somebody has looked it up
    int Rare = 0, Amount = 0, Durability = 0;
    FIELDS(Thing, Rare, Amount, Durability)
    bool operator==(const Ingredient&) const = default;
};

}  // namespace items
