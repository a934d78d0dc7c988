#pragma once
#include "engine/core/Signal.h"

namespace framework {

// Fired when the store has forgotten the old game, before a new one begins. A service that outlives scenes and holds a
// part of the game loads that anew, as at the program's start.
struct GameWiped : engine::Signal<> {};

}  // namespace framework
