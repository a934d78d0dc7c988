#pragma once
#include "engine/scene/Component.h"

namespace building {

// On the front of a wall: there hangs what decorates it.
class WallMarker final : public engine::Component {};

}  // namespace building
