#pragma once
// The controls of the photo camera. The player's own are in game/framework/controls.

#include "game/framework/controls/JoysPlayer.h"

#include <utility>

namespace menus::photo {

// An axis that tells its listener each value as soon as it is set.
class AxisActive final : public framework::IAxis {
public:
    void Listen(engine::Callback<float> feedback) { _feedback = std::move(feedback); }
    float Value() const override { return _value; }
    void Set(float value) override { _feedback(_value = value); }

private:
    engine::Callback<float> _feedback;
    float _value = 0;
};

struct Joystick final : engine::Trackable {
    AxisActive Straight, Sideways, UpDown, Pitch, Yaw, Roll;
};

}  // namespace menus::photo
