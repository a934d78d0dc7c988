#pragma once
#include "engine/container/Container.h"
#include "game/craft/recipes/Util.h"

#include <vector>

namespace items {
class Items;
class PlayerBackpacksManager;
struct Recipe;
}  // namespace items
namespace money {
struct ICoins;
}
namespace offers {
class ThingsInDublons;
}
namespace stations {
class Stations;
}

namespace craft {

class RecipeModel;

// What a recipe wants and what the player has of it, and how many he gets.
class CraftCounterService final : public engine::Implements<> {
public:
    CraftCounterService(items::Items& items, money::ICoins& coins, items::PlayerBackpacksManager& backpacks,
                        offers::ThingsInDublons& prices, stations::Stations& stations)
        : _items(items),
          _coins(coins),
          _playerBackpacksManager(backpacks),
          _thingsInDublons(prices),
          _stations(stations) {}

    std::vector<RequirementValue> GetCraftRequirements(const RecipeModel& recipe) const;
    std::vector<RequirementValue> GetStudyRequirements(const RecipeModel& recipe) const;
    // What its study wants, or once it is studied its making.
    std::vector<RequirementValue> ResolveRequirements(const RecipeModel& recipe) const;
    // How many one craft makes: of pieces as many as he can pay, each at its own price.
    int GetCraftResultAmount(const items::Recipe& recipe, bool isForHardCurrency) const;

private:
    items::Items& _items;
    money::ICoins& _coins;
    items::PlayerBackpacksManager& _playerBackpacksManager;
    offers::ThingsInDublons& _thingsInDublons;
    stations::Stations& _stations;
};

}  // namespace craft
