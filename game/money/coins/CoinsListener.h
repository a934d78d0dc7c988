#pragma once
#include "engine/container/Container.h"
#include "game/money/coins/CoinsValue.h"

namespace money {

class CoinsChangerManager;
struct ICoins;

// Carries out CoinsAdd and CoinsSub, and tells everybody the new balance.
class CoinsListener final : public engine::Implements<> {
public:
    CoinsListener(CoinsChangerManager& changer, CoinsAdd& add, CoinsSub& sub, CoinsRefresh& refresh, ICoins& coins);

private:
    void Add(const CoinsValue& value);
    void Sub(const CoinsValue& value);
    void Change(const CoinsValue& value, void (CoinsChangerManager::*change)(const CoinsValue&));

    CoinsChangerManager& _changer;
    CoinsRefresh& _refresh;
    ICoins& _coins;
};

}  // namespace money
