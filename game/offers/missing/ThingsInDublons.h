#pragma once
#include "engine/container/Container.h"
#include "game/items/table/Ingredient.h"
#include "game/money/dublons/DublonSignals.h"

#include <functional>
#include <map>
#include <string>
#include <vector>

namespace craft {
struct ICraftStaminaManager;
}
namespace items {
class PlayerBackpacksManager;
}
namespace money {
struct ICoins;
}

namespace offers {

// What things cost in dublons: whole ones, and never less than one.
class ThingsInDublons final : public engine::Implements<> {
public:
    using Things = std::vector<items::Ingredient>;

    ThingsInDublons(items::PlayerBackpacksManager& backpacks, money::DublonSignals dublons, money::ICoins& coins,
                    craft::ICraftStaminaManager& stamina)
        : _backpacks(backpacks), _dublons(dublons), _coins(coins), _stamina(stamina) {}

    int GetCost(const Things& things) const;  // of what the player lacks of them
    int GetFullCost(const Things& things) const;
    int GetCostOfDifference(const Things& missing) const;

    bool IsEnough(const Things& things) const;         // true when something is missing
    bool IsDublonsEnough(const Things& things) const;  // for what he lacks

    // How many times in a row he can pay with what he has. What the next time asks for may differ.
    using ThingsOf = std::function<const Things&(int time)>;
    int Count(const ThingsOf& things) const;

    // Takes the dublons for what he lacks. Without enough of them they are offered, and onBuyOffer comes when he has
    // bought them; it is onEnough where none is given.
    void BuyInstantly(const Things& things, engine::Callback<> onEnough, const std::string& placement,
                      engine::Callback<> onBuyOffer = {});
    void Pay(int dublons, engine::Callback<> onEnough, const std::string& placement,
             engine::Callback<> onBuyOffer = {});

private:
    struct Lack {
        bool Any = false;
        float Cost = 0;
    };
    using Held = std::map<std::string, int>;
    Lack Take(const Things& things, Held& held) const;  // uses up what he holds
    int Have(const items::Ingredient& thing) const;

    items::PlayerBackpacksManager& _backpacks;
    money::DublonSignals _dublons;
    money::ICoins& _coins;
    craft::ICraftStaminaManager& _stamina;
};

}  // namespace offers
