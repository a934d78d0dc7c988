#pragma once
#include "engine/scene/Component.h"

namespace loot {

// On a thing that drifts by and can be taken.
class PickableComponent final : public engine::Component {};

}  // namespace loot
