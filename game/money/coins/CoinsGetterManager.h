#pragma once
#include "engine/container/Container.h"
#include "game/money/coins/ICoins.h"

namespace app {
class PlayerManager;
}

namespace money {

class CoinsInitializer;

class CoinsGetterManager final : public engine::Implements<ICoins> {
public:
    CoinsGetterManager(app::PlayerManager& players, CoinsInitializer& initializer)
        : _players(players), _initializer(initializer) {}
    int Get(CoinsType type) override;
    int Get(const std::string& itemUid) override;
    int GetRuby() override;

private:
    app::PlayerManager& _players;
    CoinsInitializer& _initializer;
};

}  // namespace money
