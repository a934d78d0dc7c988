#pragma once
#include "engine/core/Global.h"

namespace world {

// The player walks out of a location: its border counts down.
inline engine::Global<bool> PlayerLeaveLocationNow{false}, NeedSpeedDecrease{false};

}  // namespace world
