#pragma once
#include "engine/container/Container.h"
#include "game/items/table/Ingredient.h"

#include <string>
#include <vector>

namespace offers {

// What things cost in dublons: whole ones, and never less than one.
class ThingsInDublons final : public engine::Implements<> {
public:
    using Things = std::vector<items::Ingredient>;

    int GetCost(const Things& /*things*/) const { return 1; }  // of what the player lacks of them
    int GetFullCost(const Things& /*things*/) const { return 1; }
    int GetCostOfDifference(const Things& /*missing*/) const { return 1; }

    bool IsEnough(const Things& /*things*/) const { return false; }         // true when something is missing
    bool IsDublonsEnough(const Things& /*things*/) const { return false; }  // for what he lacks
    int Count(const Things& /*things*/) const { return 1; }                 // how many times in a row he can pay it

    // Takes the dublons for what he lacks. Without enough of them they are offered, and onBuyOffer comes when he has
    // bought them; it is onEnough where none is given.
    void BuyInstantly(const Things& /*things*/, engine::Callback<> /*onEnough*/, const std::string& /*placement*/,
                      engine::Callback<> /*onBuyOffer*/ = {}) {}
};

}  // namespace offers
