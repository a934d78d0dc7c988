#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/ItemsForAdd.h"

namespace building {
struct INewBuild;
}
namespace items {
class Items;
class PlayerBackpacksManager;
struct Recipe;
}  // namespace items

namespace loot {

// What the player could use most: the things for the next station that he hasn't built. Nobody asks.
class UseFulDropManager final : public engine::Implements<> {
public:
    UseFulDropManager(building::INewBuild& build, const items::Items& items, items::PlayerBackpacksManager& backpacks)
        : _build(build), _items(items), _backpacks(backpacks) {}
    std::string BuildingForBuild() const;  // empty: he has them all
    std::vector<items::ItemForAdd> GetIfNeededUsefulItems() const;

private:
    const items::Recipe* Next() const;
    bool PlayerAlreadyHasAllThings(const items::Recipe& recipe) const;
    building::INewBuild& _build;
    const items::Items& _items;
    items::PlayerBackpacksManager& _backpacks;
};

}  // namespace loot
