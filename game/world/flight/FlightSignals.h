#pragma once
#include "engine/core/Signal.h"

namespace world {

struct FlightInterfaceEnable : engine::Signal<bool> {};  // the player takes the helm, or leaves it

}  // namespace world
