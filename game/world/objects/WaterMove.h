#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace engine {
class Transform;
}

namespace world {

// Water that flows past who seems to sail.
class WaterMove final : public engine::Component {
public:
    FIELDS(_water)
    void Move(engine::Vector3 to, float seconds);
    void Stop();  // it lies at the origin again

private:
    engine::Ref<engine::Transform> _water;
    engine::Tween _flow;
};

}  // namespace world
