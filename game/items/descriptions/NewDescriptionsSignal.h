#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace items {

ENUM(ClickType, Down, Up, Drag)

// Tells about the item that an element shows.
struct NewDescriptionsSignal : engine::Signal<engine::SceneObject*, ClickType> {};

}  // namespace items
