#pragma once
#include "engine/core/Signal.h"

namespace framework {

// Fired before another scene replaces this one: the last moment to save and to let go.
struct UnloadLevel : engine::Signal<> {};

}  // namespace framework
