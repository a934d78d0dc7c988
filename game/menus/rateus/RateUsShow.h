#pragma once
#include "engine/core/Signal.h"

namespace menus {

struct RateUsShow : engine::Signal<> {};  // a good moment to ask how the game is

}  // namespace menus
