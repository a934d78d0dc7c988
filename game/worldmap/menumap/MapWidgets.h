#pragma once
// What moves by itself on the menu's map.

#include "engine/core/Curve.h"
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace worldmap {

// A cloud that drifts along its z axis, again and again.
class MapCloud final : public engine::Component {
public:
    FIELDS(_length, _duration)

private:
    void OnEnable() override;
    float _length = 50, _duration = 60;
    engine::Tween _drift;
};

// A circle that grows from a chosen location outwards.
class MapSelectionCircle final : public engine::Component {
public:
    FIELDS(_animation, _duration, _scale)

private:
    void OnEnable() override;
    engine::Curve _animation = engine::Curve::Line({0, 0}, {1, 1});
    float _duration = 1, _scale = 0.9f;
    engine::Tween _pulse;
};

// Lets the raft bob between the ground's level and its height.
class MapRaftMovement final : public engine::Component {
public:
    FIELDS(_duration, _height)

private:
    void OnEnable() override;
    float _duration = 2, _height = 1;
    engine::Tween _move;
};

}  // namespace worldmap
