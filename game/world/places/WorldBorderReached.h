#pragma once
#include "engine/core/Signal.h"

namespace world {

struct WorldBorderReached : engine::Signal<bool /*on foot*/> {};

}  // namespace world
