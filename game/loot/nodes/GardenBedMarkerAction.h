#pragma once
#include "engine/container/Container.h"

namespace engine {
class SceneObject;
}

namespace loot {

// A tap on a node: the player walks there and works on it with what it takes.
class GardenBedMarkerAction final : public engine::Implements<> {
public:
    bool Action(engine::SceneObject* /*node*/) { return false; }  // whether that used the tap
};

}  // namespace loot
