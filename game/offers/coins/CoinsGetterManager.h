#pragma once
#include "engine/container/Container.h"
#include "game/offers/coins/ICoins.h"

namespace offers {

class CoinsGetterManager final : public engine::Implements<ICoins> {
public:
    int Get(CoinsType) override { return 0; }
    int Get(const std::string&) override { return 0; }
    int GetRuby() override { return 0; }
};

}  // namespace offers
