#pragma once
#include "engine/container/Container.h"

#include <string>

namespace items {
class Items;
class PlayerBackpacksManager;
struct Cell;
struct Item;
}  // namespace items

namespace player {

class EffectsData;
struct EffectData;

// Which thing helps the player's health, hunger or thirst best. For anything else there is none.
class ItemsForConsume final : public engine::Implements<> {
public:
    ItemsForConsume(EffectsData& effectsData, items::PlayerBackpacksManager& playerBackpacksManager,
                    items::Items& itemsDb)
        : _effectsData(effectsData), _playerBackpacksManager(playerBackpacksManager), _itemsDb(itemsDb) {}

    items::Cell* NeedForRefill(const std::string& characteristic, bool up = true) const;   // of what the player has
    const items::Item* GetSuitableItem(const std::string& characteristic) const;           // of all there are
    const items::Item* GetSuitableItemForBuyers(const std::string& characteristic) const;  // to be offered

private:
    const EffectData* EffectOf(const std::string& item, const std::string& characteristic) const;
    EffectsData& _effectsData;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    items::Items& _itemsDb;
};

}  // namespace player
