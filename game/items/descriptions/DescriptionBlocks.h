/*
 * Declares the blocks that turn an item into figures, over an abstract base that matches them to
 * items by class. Blocks that need services get them through Inject as plain pointers, which Set
 * uses without a check, so Inject has to come first. The encyclopedia's blocks derive from the
 * popup's, reusing their figures and mostly adding more. Where such a block has an Inject of its
 * own, the base's is needed as well.
 */
#pragma once
// Figures about a thing, a block for each kind. The popup shows the first that fits, the encyclopedia all.

#include "engine/scene/Component.h"
#include "engine/scene/SceneObject.h"
#include "game/items/descriptions/ItemDescriptionValue.h"
#include "game/items/table/Item.h"

#include <vector>

namespace actions {
class WeaponModels;
}
namespace engine {
class Image;
class Text;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace loot {
class LongUnlockData;
}
namespace player {
class EffectsData;
struct ICharacteristicManager;
struct IHealth;
}  // namespace player
namespace stations {
class Stations;
}

namespace items {

class Bags;
class ContainersFactory;
class EffectInfoView;
class PlayerBackpacksManager;
struct IPlayerParameters;

using Figure = engine::Ref<EffectInfoView>;

// A block is handled in separate steps: Fits tells whether it suits, Set fills it and Show
// switches it on or off. Set doesn't make the block itself visible.
class AbstractItemDescriptionBlock : public engine::Component {
public:
    // The order of the list means nothing to Fits.
    virtual std::vector<ThingClass> MyClasses() const = 0;
    virtual void Set(const ItemDescriptionValue& value) = 0;
    // Switches the block as a whole; single figures are switched by the blocks' own Set.
    virtual void Show(bool on) { Object().SetActive(on); }
    bool Fits(const Item& item) const;
    // The base has no fields to list, but the field lists of derived blocks name it as what they
    // come after.
    void Describe(engine::Fields&) {}
};

// For things that have no figures.
class EmptyItemDescriptionBlock final : public AbstractItemDescriptionBlock {
public:
    std::vector<ThingClass> MyClasses() const override { return {ThingClass::Unusual, ThingClass::Idol}; }
    void Set(const ItemDescriptionValue&) override {}
};

// Armour by rarity, and durability after the player's skill, for the worn classes listed below.
class ArmorItemDescriptionBlock final : public AbstractItemDescriptionBlock {
public:
    void Inject(IPlayerParameters* parameters) { _playerParameters = parameters; }
    FIELDS_AFTER(AbstractItemDescriptionBlock, _armorEffect, _durabilityEffect)
    std::vector<ThingClass> MyClasses() const override {
        return {ThingClass::Boots, ThingClass::Cape, ThingClass::Pants, ThingClass::Hat};
    }
    void Set(const ItemDescriptionValue& value) override;

private:
    Figure _armorEffect, _durabilityEffect;
    IPlayerParameters* _playerParameters = nullptr;
};

// Slots in all and slots free: the size comes from the bag's table entry, the free ones from the
// saved contents of that single bag.
class BagItemDescriptionBlock final : public AbstractItemDescriptionBlock {
public:
    void Inject(Bags* bags, ContainersFactory* containers) { _bags = bags, _containersFactory = containers; }
    FIELDS_AFTER(AbstractItemDescriptionBlock, _totalSlotsView, _freeSlotsView)
    std::vector<ThingClass> MyClasses() const override { return {ThingClass::Bag}; }
    void Set(const ItemDescriptionValue& value) override;

private:
    Figure _totalSlotsView, _freeSlotsView;
    Bags* _bags = nullptr;
    ContainersFactory* _containersFactory = nullptr;
};

// Damage and durability, common to melee and ranged weapons. It leaves MyClasses to its heirs, so
// it stays abstract and isn't registered as a component.
class BaseWeaponItemDescriptionBlock : public AbstractItemDescriptionBlock {
public:
    void Inject(actions::WeaponModels* models, IPlayerParameters* parameters) {
        _weaponModels = models, _playerParameters = parameters;
    }
    FIELDS_AFTER(AbstractItemDescriptionBlock, _damageEffect, _durabilityEffect)
    void Set(const ItemDescriptionValue& value) override;

protected:
    // The figure is a parameter because the base has none for speed; the melee block and the
    // ranged encyclopedia block each bring their own.
    void SetSpeed(const Item& item, Figure& figure) const;
    Figure _damageEffect, _durabilityEffect;
    // Protected since the ranged blocks look up the model themselves, for range and magazine.
    actions::WeaponModels* _weaponModels = nullptr;
    IPlayerParameters* _playerParameters = nullptr;
};
// Adds attack speed. Tools are served here as well, so they show damage like weapons.
class MeleeWeaponItemDescriptionBlock : public BaseWeaponItemDescriptionBlock {
public:
    FIELDS_AFTER(BaseWeaponItemDescriptionBlock, _attackSpeedEffect)
    std::vector<ThingClass> MyClasses() const override { return {ThingClass::Weapon, ThingClass::Tools}; }
    void Set(const ItemDescriptionValue& value) override;

private:
    Figure _attackSpeedEffect;
};
// Adds range but no attack speed, which for ranged weapons only the encyclopedia block shows.
class LongRangeWeaponItemDescriptionBlock : public BaseWeaponItemDescriptionBlock {
public:
    FIELDS_AFTER(BaseWeaponItemDescriptionBlock, _rangeEffect)
    std::vector<ThingClass> MyClasses() const override { return {ThingClass::LongrangedWeapon}; }
    void Set(const ItemDescriptionValue& value) override;

private:
    Figure _rangeEffect;
};
// Behaves as its base does, yet is a type of its own and registered as a separate component.
class MeleeWeaponEncyclopediaBlock final : public MeleeWeaponItemDescriptionBlock {
public:
    FIELDS_AFTER(MeleeWeaponItemDescriptionBlock)
};
// Declares its own speed figure, as the ranged base has none, and adds the magazine.
class LongRangeWeaponEncyclopediaBlock final : public LongRangeWeaponItemDescriptionBlock {
public:
    FIELDS_AFTER(LongRangeWeaponItemDescriptionBlock, _magCapacityEffect, _attackSpeedEffect)
    void Set(const ItemDescriptionValue& value) override;

private:
    Figure _magCapacityEffect, _attackSpeedEffect;
};

// How many of a thing the player has, and where.
class ResourcesItemDescriptionBlock : public AbstractItemDescriptionBlock {
public:
    void Inject(PlayerBackpacksManager* backpacks) { _playerBackpacksManager = backpacks; }
    FIELDS_AFTER(AbstractItemDescriptionBlock, _inInventoryEffect, _inChestsEffect, _inStoreEffect)
    std::vector<ThingClass> MyClasses() const override {
        return {ThingClass::Resources, ThingClass::Blueprint, ThingClass::Fuel, ThingClass::Backpack,
                ThingClass::ThrowingWeapon};
    }
    void Set(const ItemDescriptionValue& value) override;

private:
    // The first figure covers bags, belt and equipment too, not just the backpack.
    Figure _inInventoryEffect, _inChestsEffect, _inStoreEffect;
    PlayerBackpacksManager* _playerBackpacksManager = nullptr;
};

// One row of the list of what takes a thing. The name is written as given, so it has to be
// localized before.
class EncyclopediaBlockBuildingValue final : public engine::Component {
public:
    FIELDS(_icon, _name)
    void Set(const std::string& name, const std::string& icon);

private:
    engine::Ref<engine::Image> _icon;
    engine::Ref<engine::Text> _name;
};
// Tells also what takes the thing: stations, then locks.
class ResourcesEncyclopediaBlock final : public ResourcesItemDescriptionBlock {
public:
    // Hides the base's Inject and doesn't override it. Both must run: the base's Set, called
    // first, needs the backpacks, and the rows need these three.
    void Inject(stations::Stations* stations, framework::LocalizationManager* localization,
                loot::LongUnlockData* locks) {
        _stations = stations, _localization = localization, _longUnlock = locks;
    }
    FIELDS_AFTER(ResourcesItemDescriptionBlock, _buildings, _buildingsTitle)
    void Set(const ItemDescriptionValue& value) override;

private:
    // Their number limits how many stations and locks can be shown; stations come first, so locks
    // are the ones left out when room is short.
    std::vector<engine::Ref<EncyclopediaBlockBuildingValue>> _buildings;
    engine::Ref<engine::SceneObject> _buildingsTitle;
    stations::Stations* _stations = nullptr;
    framework::LocalizationManager* _localization = nullptr;
    loot::LongUnlockData* _longUnlock = nullptr;
};

// What food or medicine restores.
class ConsumableItemDescriptionBlock : public AbstractItemDescriptionBlock {
public:
    void Inject(player::EffectsData* effects) { _effectsData = effects; }
    FIELDS_AFTER(AbstractItemDescriptionBlock, _healthEffect, _hungerEffect, _thirstEffect)
    std::vector<ThingClass> MyClasses() const override { return {ThingClass::Consumable, ThingClass::Food}; }
    void Set(const ItemDescriptionValue& value) override;

protected:
    // Protected because the encyclopedia block reads from their visibility which current amounts
    // to show.
    Figure _healthEffect, _hungerEffect, _thirstEffect;

private:
    player::EffectsData* _effectsData = nullptr;
};
// Tells also how the player is now, which may change while he reads.
class ConsumableEncyclopediaBlock final : public ConsumableItemDescriptionBlock {
public:
    // Hides the base's Inject, which is still needed for the effects that the base's Set looks up.
    void Inject(player::ICharacteristicManager* characteristics, player::IHealth* health) {
        _characteristicManager = characteristics, _health = health;
    }
    FIELDS_AFTER(ConsumableItemDescriptionBlock, _healthAmountEffect, _hungerAmountEffect, _thirstAmountEffect)
    void Set(const ItemDescriptionValue& value) override;

private:
    // Rewrites the texts only; which amounts are visible is settled in Set and stays so until the
    // next item.
    void Update() override;
    // The player's present value and maximum, like 40/100, and not what the thing restores.
    Figure _healthAmountEffect, _hungerAmountEffect, _thirstAmountEffect;
    player::ICharacteristicManager* _characteristicManager = nullptr;
    player::IHealth* _health = nullptr;
};

}  // namespace items
