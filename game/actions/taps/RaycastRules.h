#pragma once
#include "engine/container/Container.h"

namespace engine {
class Transform;
}

namespace actions {

// What a tap does to a thing of one layer, so many metres from the eyes. True: it was taken.
struct RaycastRule {
    using Action = std::function<bool(engine::Transform& thing, float distance)>;
    int Priority = 0;
    float MaxDistance = 0;
    Action Do, AutoPanel;  // the second, which may be missing, by a panel's button and from anywhere

    bool DoInteractivePointAuto(engine::Transform& thing, float distance) const {
        return (AutoPanel ? AutoPanel : Do)(thing, distance);
    }
};

// No taps on the world yet.
class RaycastRules final : public engine::Implements<> {
public:
    static constexpr const char* ISLAND_LAYER = "Island";
    const RaycastRule* TryGetRule(int /*layer*/) const { return nullptr; }
};

}  // namespace actions
