#pragma once
// Small components that move, fit or show what they are on.

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "engine/time/Tween.h"

namespace menus {

// Shows the supports below a piece of a building while the piece stands low.
class FoundationChanger final : public engine::Component {
public:
    FIELDS(_bottom)

private:
    void Awake() override { Change(); }
    void Update() override;
    void Change();
    engine::Ref<engine::SceneObject> _bottom;
    engine::Vector3 _position;
};

// Makes its object smaller on a tablet, so that it finds room.
class ScaleTo4x3 final : public engine::Component {
public:
    void Describe(engine::Fields&) {}

private:
    void Awake() override;
};

class AnimationMoveCircle final : public engine::Component {
public:
    FIELDS(_speed, _radius)

private:
    void Awake() override;
    void Update() override;
    float _speed = 1, _radius = 1;
    engine::Vector3 _start;
};

// Follows a bone at a fixed distance, one frame late.
class AnimationPersistentPlace final : public engine::Component {
public:
    FIELDS(_trackingBone)

private:
    void Awake() override;
    void LateUpdate() override;
    engine::Ref<engine::Transform> _trackingBone;
    engine::Vector3 _boneOffset, _bonePosition;
};

// A dolphin that swims past, turns and swims back.
class Dolphin final : public engine::Component {
public:
    FIELDS(Time, Distance, Deep)
    float Time = 600;  // seconds for one way
    float Distance = 100, Deep = -2;

private:
    void Awake() override;
    void Swim(float to);
    engine::Tween _way;
};

}  // namespace menus
