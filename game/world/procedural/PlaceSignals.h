#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace world {

struct PlaceCreated : engine::Signal<engine::SceneObject& /*root*/, int /*unique*/> {};
struct PlaceDestroyed : engine::Signal<int /*id of the root*/> {};

}  // namespace world
