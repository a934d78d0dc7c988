#pragma once
// What an item is. Everything else refers to one by its uid.

#include "engine/core/Fields.h"

#include <string>
#include <utility>

namespace items {

class ThingType {
public:
    ThingType() = default;
    ThingType(std::string uid) : Uid(std::move(uid)) {}  // NOLINT: a uid is one
    ThingType(const char* uid) : Uid(uid) {}             // NOLINT
    std::string Uid;
    bool Is(const ThingType& other) const { return Uid == other.Uid; }
    bool operator==(const ThingType&) const = default;
    void DescribeValue(engine::Fields& fields) { fields.Value(Uid); }
};

// Rows hold the numbers: the order is fixed.
ENUM(ThingClass, Trash, Food, Consumable, Tools, Weapon, Build, Resources, Hat, Cape, Pants, Boots, Water,
     LongrangedWeapon, Backpack, Fuel, SuperBox, ThrowingWeapon, Unusual, LootBox, Perk, Recipe, Note, ExtendedBuild,
     ExtendedBuildExtractor, Coins, Bag, Blueprint, Idol)
ENUM(ThingUse, None, Hammer, MetalHammer, Spear, Axe, Hook, MetalHook, FishingRod, PickAxe, Consume, NonThing, Weapon,
     LongrangeWeapon, Bow, Firearms, Bait, QuickSwap)
ENUM(ThingGroup, Ordinary, Food, Spear, Axe, Pickaxe, Health, Potion)

struct Item {
    static inline const ThingType None{"None"};

    ThingType Uid;
    ThingClass Kind = ThingClass::Trash;
    ThingUse Use = ThingUse::None;
    ThingGroup Group = ThingGroup::Ordinary;
    std::string Icon;
    int StackSize = 10;
    int Durability = 0;  // of a new one; 0 for what doesn't wear
    bool Stackable() const { return StackSize > 1; }
};

}  // namespace items
