#pragma once
#include "engine/core/Maths.h"
#include "engine/core/Signal.h"

namespace menus {

struct RaftAltitudeSet : engine::Signal<engine::Vector3> {};

}  // namespace menus
