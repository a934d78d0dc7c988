#pragma once
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace engine {
class Transform;
}

namespace world {

// Water that flows past a boat, so that it seems to sail.
class WaterMove final : public engine::Component {
public:
    FIELDS(_water)
    void Move(engine::Vector3 to, float seconds);
    void Stop();  // the water lies at the origin again

private:
    engine::Ref<engine::Transform> _water;
    engine::Tween _flow;
};

}  // namespace world
