#pragma once
// The virtual controls: stick and look pad write them, the player's body reads them in every frame.

#include "engine/core/Curve.h"
#include "engine/core/Life.h"

#include <cmath>

namespace framework {

struct IAxis {
    virtual ~IAxis() = default;
    virtual float Value() const = 0;
    virtual void Set(float value) = 0;
};

// One direction of a stick. Its curve turns the input's strength into speed; the sign stays.
class Axis final : public IAxis {
public:
    float Value() const override { return _sensitivity(std::abs(_value)) * (_value < 0 ? -1.f : 1.f); }
    void Set(float value) override { _value = value; }
    FIELDS(_sensitivity)

private:
    engine::Curve _sensitivity = engine::Curve::Line({0, 0}, {100, 100});
    float _value = 0;
};

struct Button {
    bool JustPressed = false, Pressed = false, Released = false;
};

class JoysPlayer {
public:
    float Sensitivity() const { return _sensitivity; }
    void SetSensitivity(float sensitivity) { _sensitivity = sensitivity; }
    Axis Pitch, Yaw, Straight, Sideways, Sprint;
    Button Jump, Crouch, AutoAim;
    FIELDS(_sensitivity, Pitch, Yaw, Straight, Sideways, Sprint)

private:
    float _sensitivity = 1;
};

// The table with the one JoysPlayer that all share.
class JoysPlayerSettings final : public engine::Trackable {
public:
    JoysPlayer& Joys() { return _joys; }
    FIELDS(_joys)

private:
    JoysPlayer _joys;
};

struct IJoypad {
    using AxisListener = engine::Callback<float>;
    virtual ~IJoypad() = default;
    virtual void Listen(AxisListener x, AxisListener y) = 0;
    virtual void Unlisten() = 0;
};

}  // namespace framework
