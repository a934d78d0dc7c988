#pragma once
#include "engine/time/Tween.h"

namespace engine {
class Image;
}

namespace quests {

// A dot on the screen with a rim that swells: look here.
class ShowFlash : public engine::Component {
public:
    FIELDS(_dot, _rim, _time, _alpha)
    void SetScaling(bool isScaling, float maxRim);
    void SetAngle(float degrees, float radius);  // on a circle: 0 is above, 90 to the left
    void PlayOneShot();                          // swells twice; the dot stays

private:
    engine::Ref<engine::Image> _dot, _rim;
    float _time = 0.2f;  // seconds to fade
    float _alpha = 0.3f;
    engine::Tween _pulse;
};

// A dot that flashes as long as it is there.
class AutomaticFlash final : public ShowFlash {
public:
    FIELDS_AFTER(ShowFlash, _maxRim)

private:
    void OnEnable() override { SetScaling(true, _maxRim); }
    void OnDisable() override { SetScaling(false, _maxRim); }
    float _maxRim = 2.5f;
};

}  // namespace quests
