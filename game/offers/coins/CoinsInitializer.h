#pragma once
#include "engine/container/Container.h"

namespace app {
struct PlayerJson;
}

namespace offers {

// Gives a record its coins, and tells everybody what it holds.
class CoinsInitializer final : public engine::Implements<> {
public:
    void Initialize(app::PlayerJson&) {}
    void Refresh(app::PlayerJson&) {}
};

}  // namespace offers
