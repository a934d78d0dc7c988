#pragma once
#include "engine/core/Signal.h"

namespace stations {
class UIStationComponent;
}

namespace app {

struct OpenStation : engine::Signal<stations::UIStationComponent&> {};

}  // namespace app
