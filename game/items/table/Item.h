#pragma once
// What an item is. Everything else refers to one by its uid.

#include "engine/core/Fields.h"

#include <functional>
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

// Saves hold these as numbers, so their order is fixed.
ENUM(ThingClass, Trash, Food, Consumable, Tools, Weapon, Build, Resources, Hat, Cape, Pants, Boots, Water,
     LongrangedWeapon, Backpack, Fuel, SuperBox, ThrowingWeapon, Unusual, LootBox, Perk, Recipe, Note, ExtendedBuild,
     ExtendedBuildExtractor, Coins, Bag, Blueprint, Idol)
ENUM(ThingUse, None, Hammer, MetalHammer, Spear, Axe, Hook, MetalHook, FishingRod, PickAxe, Consume, NonThing, Weapon,
     LongrangeWeapon, Bow, Firearms, Bait, QuickSwap)
ENUM(ThingGroup, Ordinary, Food, Spear, Axe, Pickaxe, Health, Potion)

struct OnConsume {
    bool Remove = true;  // the thing is used up; what it gives stands in EffectsData
    FIELDS(Remove)
};
struct OnBuild {
    std::string Element;
    FIELDS(Element)
};

struct Item {
    static inline const ThingType None{"None"};

    ThingType Uid;
    int BaseRare = 0;
    ThingClass Kind = ThingClass::Trash;
    ThingUse Use = ThingUse::None;
    ThingGroup Group = ThingGroup::Ordinary;
    std::string Icon;  // its uid, unless a row says otherwise
    std::string BackgroundIcon;
    bool IsDesctructable = true;  // may be thrown away, and is lost with a death
    bool Single = false;          // made one at a time
    int StackSize = 10;
    int Durability = 0;  // of a new one; 0 for what doesn't wear
    items::OnConsume OnConsume;
    float PurchaseCost = 0;
    items::OnBuild OnBuild;
    bool IsSpecial = false;
    std::string AfterUseItem;  // what is left in the hand: the bottle after the drink
    FIELDS(Uid, BaseRare, Kind, Use, Group, Icon, BackgroundIcon, IsDesctructable, Single, StackSize, Durability,
           OnConsume, PurchaseCost, OnBuild, IsSpecial, AfterUseItem)

    bool Is(const ThingType& thing) const { return Uid == thing; }
    bool Stackable() const { return StackSize > 1; }
    bool CanBeLost() const { return IsDesctructable && !IsSpecial; }
};

}  // namespace items

template <>
struct std::hash<items::ThingType> {
    std::size_t operator()(const items::ThingType& thing) const { return std::hash<std::string>()(thing.Uid); }
};
