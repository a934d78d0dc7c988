#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace items {

enum class ClickType;

// Tells about the item that an element shows.
struct NewDescriptionsSignal : engine::Signal<engine::SceneObject*, ClickType> {};

}  // namespace items
