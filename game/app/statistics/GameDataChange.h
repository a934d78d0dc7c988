#pragma once
#include "engine/core/Signal.h"

#include <string>

namespace app {

struct GameDataChange : engine::Signal<std::string, int> {};

}  // namespace app
