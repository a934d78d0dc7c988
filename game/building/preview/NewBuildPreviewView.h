#pragma once
#include "engine/scene/Component.h"

namespace building {

// The look of a piece that isn't placed yet.
class NewBuildPreviewView final : public engine::Component {};

}  // namespace building
