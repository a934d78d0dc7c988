#pragma once
#include "engine/core/Curve.h"
#include "engine/scene/Component.h"

namespace gunfight {

// Turns, and bobs above its parent's origin.
class MedKitRotateView final : public engine::Component {
public:
    FIELDS(_ySpeed, _upAndDownSpeed, _upAndDownMaxShift, _upAndDownCurve)

private:
    void Update() override;
    float _ySpeed = 10;         // degrees a second
    float _upAndDownSpeed = 5;  // times a second
    float _upAndDownMaxShift = 0.5f;
    engine::Curve _upAndDownCurve = engine::Curve::Line({0, 0}, {1, 1});
    float _yAngle = 0, _upAndDownPoint = 0;
};

}  // namespace gunfight
