#pragma once
#include "engine/scene/Component.h"

namespace building {

// Lies on the front of a wall, where decorations hang.
class WallMarker final : public engine::Component {};

}  // namespace building
