#pragma once
#include "engine/core/Signal.h"

namespace app {

struct GraphicsChange : engine::Signal<int> {};

}  // namespace app
