#pragma once
#include "engine/scene/Component.h"

namespace world {

// Water that flows past who seems to sail.
class WaterMove final : public engine::Component {
public:
    void Move(engine::Vector3 /*to*/, float /*seconds*/) {}
    void Stop() {}
};

}  // namespace world
