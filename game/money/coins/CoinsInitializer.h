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

// Gives a record its coins, and tells everybody what it holds.
class CoinsInitializer final : public engine::Implements<> {
public:
    CoinsInitializer(player::StartIngridients& start, CoinsRefresh& refresh) : _start(start), _refresh(refresh) {}
    void Initialize(app::PlayerJson& player);  // does nothing to one that has them
    void Refresh(app::PlayerJson& player);

private:
    player::StartIngridients& _start;
    CoinsRefresh& _refresh;
};

}  // namespace money
