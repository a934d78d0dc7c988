#pragma once
#include "engine/container/Container.h"
#include "game/player/effects/WindowView.h"

#include <optional>
#include <string>
#include <vector>

namespace actions {
class WeaponModels;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
struct Item;
}  // namespace items
namespace player {
class EffectsData;
}

namespace craft {

// What a thing is good for, a line for each figure.
class EffectsForItem final : public engine::Implements<> {
public:
    EffectsForItem(player::EffectsData& effects, actions::WeaponModels& weapons, items::Items& items,
                   framework::LocalizationManager& localization)
        : _effectsData(effects), _weaponModels(weapons), _items(items), _localization(localization) {}
    std::vector<player::WindowView> GetEffects(const std::string& item) const;
    std::optional<player::WindowView> GetDamage(const std::string& item) const;      // of what is a weapon
    std::optional<player::WindowView> GetDurability(const std::string& item) const;  // of what wears
    static int GetDurability(const items::Item& item);                               // with what the player has learned

private:
    player::EffectsData& _effectsData;
    actions::WeaponModels& _weaponModels;
    items::Items& _items;
    framework::LocalizationManager& _localization;
};

}  // namespace craft
