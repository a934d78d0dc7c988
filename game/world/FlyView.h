#pragma once
#include "engine/scene/Component.h"

namespace world {

// The root of the raft. All its pieces, and who stands on them, are its children.
class FlyView final : public engine::Component {
public:
    engine::Vector3 Position() const;
    float Angle() const;
    int ActiveRaft() const { return 1; }  // the one under the balloon
    void SetIsland(bool /*on*/) {}
    void StopFlight() {}
};

}  // namespace world
