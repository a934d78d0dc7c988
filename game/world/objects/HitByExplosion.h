#pragma once
#include "engine/core/Signal.h"

namespace engine {
class SceneObject;
}

namespace world {

struct HitByExplosion
    : engine::Signal<engine::SceneObject& /*hit*/, engine::SceneObject& /*barrel*/, float /*damage*/, bool /*near*/> {};

}  // namespace world
