#pragma once
#include "engine/container/Container.h"

namespace app {
struct PlayerJson;
}
namespace player {
class StartIngridients;
}

namespace money {

struct CoinsRefresh;

// Gives a new player's record the coins with which a game begins, and tells everybody how many there are.
class CoinsInitializer final : public engine::Implements<> {
public:
    CoinsInitializer(player::StartIngridients& start, CoinsRefresh& refresh) : _start(start), _refresh(refresh) {}
    void Initialize(app::PlayerJson& player);  // does nothing where they are there already
    void Refresh(app::PlayerJson& player);

private:
    player::StartIngridients& _start;
    CoinsRefresh& _refresh;
};

}  // namespace money
