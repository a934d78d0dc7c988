#pragma once
#include "engine/scene/Component.h"

namespace building {

// The parent of a key's piece objects.
class NewBuildConstructionsView final : public engine::Component {};

}  // namespace building
