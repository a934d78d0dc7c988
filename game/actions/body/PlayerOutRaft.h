#pragma once
#include "engine/core/Signal.h"

namespace world {
struct Index;
}

namespace app {

struct PlayerOutRaft : engine::Signal<bool> {};  // has left it, or is back
struct PlayerOnIsland : engine::Signal<bool, const world::Index&> {};

}  // namespace app
