#pragma once
#include "engine/core/Signal.h"

namespace app {

// At the end of a frame in which anybody has saved, before a scene is left, on folding and on quitting: whoever keeps
// lasting things outside the store writes what has changed. So the disk always holds the whole game as one frame left
// it, and what is exchanged within a frame is kept or lost together.
// Listen once you have loaded, and stop before you let go. Only write, and no large record because time has passed.
struct Snapshot : engine::Signal<> {};

}  // namespace app
