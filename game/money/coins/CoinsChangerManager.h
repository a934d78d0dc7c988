#pragma once
#include "game/money/coins/AbstractCoinsManager.h"
#include "game/money/dublons/DublonSignals.h"

#include <cstdint>

namespace app {
class PlayerManager;
}
namespace shop {
class BankDoor;
}

namespace money {

// Changes the balances of coins and ferrite; dublons are left to DublonsManager.
class CoinsChangerManager final : public AbstractCoinsManager {
public:
    CoinsChangerManager(ads::AnalyticsRaft& analytics, app::PlayerManager& players, DublonSignals dublons,
                        shop::BankDoor& bank)
        : AbstractCoinsManager(analytics), _players(players), _dublons(dublons), _bank(bank) {}
    void Add(const CoinsValue& value) override;
    void Sub(const CoinsValue& value) override;

private:
    std::int64_t* Balance(CoinsType type) const;

    app::PlayerManager& _players;
    DublonSignals _dublons;
    shop::BankDoor& _bank;
};

}  // namespace money
