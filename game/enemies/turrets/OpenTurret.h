#pragma once
#include "engine/core/Signal.h"

namespace enemies {
class UiTurretComponent;
}

namespace app {

struct OpenTurret : engine::Signal<enemies::UiTurretComponent&> {};

}  // namespace app
