#pragma once
#include "engine/container/Container.h"

namespace app {
struct PlayerJson;
}

namespace world {

// The clock of the world: the observables "WorldTime" and "TotalPlayerTime", in seconds.
class WorldTimeManager final : public engine::Implements<> {
public:
    void SetTime(const app::PlayerJson&) {}  // goes on where the save ended
};

}  // namespace world
