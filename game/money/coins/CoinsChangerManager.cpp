#include "game/money/coins/CoinsChangerManager.h"

#include "engine/container/Service.h"
#include "game/app/save/PlayerManager.h"
#include "game/shop/bank/BankDoor.h"

#include <algorithm>

namespace money {

std::int64_t* CoinsChangerManager::Balance(CoinsType type) const {
    app::PlayerJson* player = _players.GetPlayerJson();
    if (!player) return nullptr;
    const auto entry = std::ranges::find(player->Coins, engine::ToText(type), &app::LongEntry::Key);
    return entry == player->Coins.end() ? nullptr : &entry->Value;
}

void CoinsChangerManager::Add(const CoinsValue& value) {
    if (value.Type == CoinsType::Hard) return _dublons.DublonAdd.Fire(value.Quantity, value.Placement);
    std::int64_t* balance = Balance(value.Type);
    if (!balance) return;
    *balance += value.Quantity;
    _players.Save();
    value.OnSuccessful();
    SendAddAnalytics(value);
}

void CoinsChangerManager::Sub(const CoinsValue& value) {
    if (value.Type == CoinsType::Hard)  // too few bring the offer of dublons, not the shop
        return _dublons.SubtractExtended.Fire({.Dublon = value.Quantity,
                                               .OnEnough = value.OnSuccessful,
                                               .OnNotEnough = value.OnFail,
                                               .Placement = value.Placement,
                                               .NeedToShowOffer = value.OpenShopOnFail});
    std::int64_t* balance = Balance(value.Type);
    if (!balance) return;
    if (*balance < value.Quantity) {
        if (value.OpenShopOnFail) _bank.Open(shop::TabOf(value.Type));
        return value.OnFail();
    }
    *balance -= value.Quantity;
    _players.Save();
    value.OnSuccessful();
    SendSubAnalytics(value);
}

}  // namespace money

SERVICE(money::CoinsChangerManager)
