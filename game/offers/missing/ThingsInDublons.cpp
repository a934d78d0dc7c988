/*
 * Prices things in dublons and sends the payment off as a signal. Take is the core: it walks the
 * rows against a map of what the player holds, uses that up and sums the price of the rest.
 * GetCost and IsEnough start it with an empty map, while Count keeps one map over many rounds. The
 * stock itself is never changed here, only the map.
 */
#include "game/offers/missing/ThingsInDublons.h"

#include "engine/container/Service.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/money/coins/ICoins.h"

#include <algorithm>
#include <cmath>
#include <cstdlib>

namespace offers {
namespace {

constexpr int MostTimes = 1000;  // nobody places more in one go

float PriceOf(const items::Ingredient& thing) {
    if (thing.Thing.Uid == "SoftCoin") return 0.1f;
    return thing.Item ? thing.Item->PurchaseCost : 0;
}
int Whole(float cost) { return static_cast<int>(std::nearbyint(std::max(cost, 1.f))); }

}  // namespace

int ThingsInDublons::Have(const items::Ingredient& thing) const {
    if (thing.Thing.Uid == "CraftStamina") return _stamina.GetCurrent();
    return _backpacks.GetInventoryWithBags().Count(thing.Thing);
}

ThingsInDublons::Lack ThingsInDublons::Take(const Things& things, Held& held) const {
    Lack lack;
    for (const items::Ingredient& each : things) {
        // A reference into the map: the stock is read into it at the first row of a uid, and later
        // rows see what is left. With 5 held, a row of 3 leaves 2, and a second row of 4 then
        // lacks 2.
        int& have = held.try_emplace(each.Thing.Uid, Have(each)).first->second;
        const int missing = std::max(each.Amount - have, 0);
        have = std::max(have - each.Amount, 0);
        lack.Any |= missing > 0;
        lack.Cost += static_cast<float>(missing) * PriceOf(each);
    }
    return lack;
}

int ThingsInDublons::GetCost(const Things& things) const {
    Held held;
    return Whole(Take(things, held).Cost);
}
int ThingsInDublons::GetFullCost(const Things& things) const {
    float cost = 0;
    for (const items::Ingredient& each : things) cost += static_cast<float>(each.Amount) * PriceOf(each);
    return Whole(cost);
}
int ThingsInDublons::GetCostOfDifference(const Things& missing) const {
    float cost = 0;
    // Amounts may come in below 0, as TryRemoveListener reports them, hence the abs. A row without
    // an Item adds nothing.
    for (const items::Ingredient& each : missing)
        if (each.Item) cost += static_cast<float>(std::abs(each.Amount)) * each.Item->PurchaseCost;
    return Whole(cost);
}

bool ThingsInDublons::IsEnough(const Things& things) const {
    Held held;
    return Take(things, held).Any;
}
bool ThingsInDublons::IsDublonsEnough(const Things& things) const { return _coins.GetRuby() >= GetCost(things); }

int ThingsInDublons::Count(const ThingsOf& things) const {
    // Shared by all rounds, so each pays from what the last one left: with 10 held and 3 asked
    // each time, 10, 7 and 4 suffice, 1 does not, and the result is 3. MostTimes ends the loop for
    // things that never run out, such as an empty list.
    Held held;
    for (int time = 0; time < MostTimes; ++time)
        if (Take(things(time), held).Any) return time;
    return MostTimes;
}

void ThingsInDublons::BuyInstantly(const Things& things, engine::Callback<> onEnough, const std::string& placement,
                                   engine::Callback<> onBuyOffer) {
    Pay(GetCost(things), std::move(onEnough), placement, std::move(onBuyOffer));
}
void ThingsInDublons::Pay(int dublons, engine::Callback<> onEnough, const std::string& placement,
                          engine::Callback<> onBuyOffer) {
    // Has to come before onEnough is moved from below, or the copy would be empty.
    if (!onBuyOffer) onBuyOffer = onEnough;
    _dublons.SubtractExtended.Fire({.Dublon = dublons,
                                    .OnEnough = std::move(onEnough),
                                    .OnBuyOffer = std::move(onBuyOffer),
                                    .Placement = placement});
}

}  // namespace offers

SERVICE(offers::ThingsInDublons)
