#pragma once
#include "engine/core/Signal.h"

namespace world {

struct OpenGlobalMapSignal : engine::Signal<> {};

}  // namespace world
