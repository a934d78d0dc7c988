#pragma once
#include "engine/scene/Component.h"

namespace engine {

// Shines along its object's forward (sun, spot) or all around it (point).
class Light final : public Component {
public:
    MEMBER_ENUM(Kind, Sun, Point, Spot)

    Kind GetKind() const { return _kind; }
    void SetKind(Kind kind) { _kind = kind; }
    engine::Color Color() const { return _color; }
    void SetColor(engine::Color color) { _color = color; }
    float Intensity() const { return _intensity; }
    void SetIntensity(float intensity) { _intensity = intensity; }
    float Range() const { return _range; }  // of a point or spot, in metres
    void SetRange(float range) { _range = range; }
    float Angle() const { return _angle; }  // of a spot, from edge to edge
    void SetAngle(float degrees) { _angle = degrees; }
    bool Shadows() const { return _shadows; }  // the brightest sun's alone are drawn
    void SetShadows(bool shadows) { _shadows = shadows; }

    void Describe(Fields& fields);

protected:
    void OnEnable() override;
    void OnDisable() override;

private:
    Kind _kind = Kind::Point;
    engine::Color _color;
    float _intensity = 1, _range = 10, _angle = 45;
    bool _shadows = false;
};

}  // namespace engine
