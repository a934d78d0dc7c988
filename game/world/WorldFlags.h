#pragma once
#include "engine/core/Global.h"

#include <string>

namespace world {

// The player walks out of a location: its border counts down.
inline engine::Global<bool> PlayerLeaveLocationNow{false, engine::Renew::WithScene};
inline engine::Global<bool> NeedSpeedDecrease{false, engine::Renew::WithScene};

// Where the player is.
inline engine::Global<bool> InHouse{false, engine::Renew::WithScene}, IsBaseNow{false, engine::Renew::WithScene};
inline engine::Global<std::string> CurrentLocation{"", engine::Renew::WithScene};

}  // namespace world
