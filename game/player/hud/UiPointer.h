#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace engine {
class World;
}

namespace player {

// Where things of the world lie on the screen, in pixels.
class UiPointer final : public engine::Implements<> {
public:
    explicit UiPointer(engine::World& world) : _world(world) {}
    engine::Vector3 UiPosition() const;                               // the middle
    engine::Vector3 WorldToScreenPoint(engine::Vector3 point) const;  // z: the distance before the camera
    static engine::Vector3 ClampVector(engine::Vector3 value, engine::Vector3 min, engine::Vector3 max);

private:
    engine::World& _world;
};

}  // namespace player
