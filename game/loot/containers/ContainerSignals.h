#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}
namespace loot {
class Container;
class DropContainerComponent;
}  // namespace loot

namespace app {

struct OpenDropContainer : engine::Signal<int> {};
struct CloseDropContainer : engine::Signal<engine::SceneObject*, loot::Container&> {};
struct OnPickupDropContainer : engine::Signal<loot::DropContainerComponent&> {};
struct DestroyDropContainer : engine::Signal<> {};
struct RemoveDropContainer : engine::Signal<> {};

}  // namespace app
