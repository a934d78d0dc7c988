#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace items {

enum class ClickType;

struct InventoryTabChange : engine::Signal<int> {};
struct NewDescriptionsSignal : engine::Signal<engine::SceneObject*, ClickType> {
};  // tells about the item that an element shows

}  // namespace items
