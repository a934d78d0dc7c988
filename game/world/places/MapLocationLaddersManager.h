#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}

namespace world {

// Marks the ladders of a place; a tap on a mark leads up.
class MapLocationLaddersManager final : public engine::Implements<> {
public:
    void CreateMarkers(engine::SceneObject& /*root*/) {}
};

}  // namespace world
