#pragma once
#include "engine/core/Global.h"

#include <string>

namespace world {

// The player walks out of a location: its border counts down.
inline engine::Global<bool> PlayerLeaveLocationNow{false}, NeedSpeedDecrease{false};

// Where the player is.
inline engine::Global<bool> InHouse{false}, IsBaseNow{false};
inline engine::Global<std::string> CurrentLocation;

}  // namespace world
