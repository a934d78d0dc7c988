#pragma once
#include "engine/core/Global.h"

#include <string>

namespace player {

// Where the last respawn was paid from: "inventory", "Subscription", "Free", "video", "purchase".
inline engine::Global<std::string> RespawnWatchFrom;

}  // namespace player
