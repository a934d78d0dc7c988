#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace actions {
class Movement;
}
namespace engine {
class Physics;
}

namespace world {

// Weapons push light things away, or cut them.
class EnvironmentMobileHitManager final : public engine::Implements<> {
public:
    EnvironmentMobileHitManager(actions::Movement& player, engine::Physics& physics)
        : _player(player), _physics(physics) {}
    bool CheckHit(const engine::Ray& ray, float range, bool destroy);  // something was hit

private:
    actions::Movement& _player;
    engine::Physics& _physics;
};

}  // namespace world
