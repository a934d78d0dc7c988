#pragma once
#include "engine/core/Fields.h"

namespace actions {

// What lies over the world. Anything but None holds the player's body.
ENUM(ScreenState, None, Backpack, Crafting, Pause, Swimming, Station, Opening, Map, LocationMap)

}  // namespace actions
