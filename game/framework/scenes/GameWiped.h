#pragma once
#include "engine/core/Signal.h"

namespace framework {

// A new game begins, and the store has forgotten the old one. Whoever lives with the program and holds a part of the
// game loads it anew, as at the program's start.
struct GameWiped : engine::Signal<> {};

}  // namespace framework
