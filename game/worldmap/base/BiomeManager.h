#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}

namespace worldmap {

// Fences around the yard, and the gates that must be struck down. There are none yet.
class BiomeManager final : public engine::Implements<> {
public:
    void Init(engine::SceneObject& /*root*/) {}  // of a place that has just been made
};

}  // namespace worldmap
