#pragma once
#include "engine/scene/Component.h"

#include <optional>

namespace engine {
class Slider;
}

namespace player {

// The level's bar. It runs to its goal; after a level-up first to its end, and from the beginning again.
class ExperienceStripSetter final : public engine::Component {
public:
    FIELDS(expSlider, _speed)
    void Set(float share);  // 0 to 1

private:
    void Update() override;
    engine::Ref<engine::Slider> expSlider;
    float _speed = 1, _goalExp = 0, _currentExp = 0;
    std::optional<float> _deferredGoal;  // once the bar is full
};

}  // namespace player
