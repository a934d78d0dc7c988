#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace world {

// Weapons push light things away, or cut them.
class EnvironmentMobileHitManager final : public engine::Implements<> {
public:
    bool CheckHit(const engine::Ray&, float /*range*/, bool /*destroy*/) { return false; }  // something was hit
};

}  // namespace world
