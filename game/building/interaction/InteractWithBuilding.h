#pragma once
#include "engine/core/Signal.h"

namespace building {
struct IUiBuildingComponent;
}

namespace app {

struct InteractWithBuilding : engine::Signal<building::IUiBuildingComponent&> {};

}  // namespace app
