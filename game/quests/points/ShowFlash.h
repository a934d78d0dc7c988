#pragma once
#include "engine/time/Tween.h"

namespace engine {
class Image;
}

namespace quests {

// A dot on the screen with a rim that swells: look here.
class ShowFlash final : public engine::Component {
public:
    FIELDS(_dot, _rim, _time, _alpha)
    void SetScaling(bool isScaling, float maxRim);
    void SetAngle(float degrees, float radius);  // on a circle: 0 is above, 90 to the left

private:
    engine::Ref<engine::Image> _dot, _rim;
    float _time = 0.2f;  // seconds to fade
    float _alpha = 0.3f;
    engine::Tween _pulse;
};

}  // namespace quests
