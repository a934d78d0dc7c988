#pragma once
// What a figure does by itself after its clips and before late updates: it looks at things, aims at them, and sets its
// feet on slopes. Code may write every value in each frame.

#include "engine/animation/Animation.h"
#include "engine/scene/References.h"
#include "engine/scene/Transform.h"

namespace engine {

class Figure;
class PlacedPose;

// For whoever switches all of them off, on an enemy that is far or dead.
class Reflex : public Animated {
public:
    float Weight = 1;
    bool Ready() const { return _ready; }  // from the first posed frame

protected:
    Reflex() : Animated(Phase::Reflexes) {}
    void Animate(float seconds) final;
    virtual void Act(Figure& figure, float seconds) = 0;

private:
    Ref<Figure> _figure;
    bool _ready = false;
};

// Turns body, head and eyes towards a target. Clamps tell how little of a full turn a part takes: 0 all of it, 1 none.
// What lies behind the back isn't looked at.
class LookAt final : public Reflex {
public:
    Ref<Transform> Target;
    Vector3 Position;  // without a target; none at all looks ahead
    float BodyWeight = 0.5f, HeadWeight = 0.5f, EyesWeight = 1;
    float BodyClamp = 0.5f, HeadClamp = 0.5f, EyesClamp = 0.5f;
    float Smoothing = 2;
    Vector3 SpineOffset;  // where the body looks beside the target

    FIELDS(Target, Position, Weight, BodyWeight, HeadWeight, EyesWeight, BodyClamp, HeadClamp, EyesClamp, Smoothing,
           SpineOffset)

private:
    void Act(Figure& figure, float seconds) override;
    Vector2 _head, _body;  // pitch and yaw on the way
};

// Bends the spine until an axis of a bone, or of what hangs on it, points to a target.
class Aim final : public Reflex {
public:
    Ref<Transform> Bone;  // none: the head
    Vector3 Axis = Vector3::Forward();
    Ref<Transform> Target;
    Vector3 Position;  // without a target; none at all doesn't aim
    // Its other axis turns towards the pole.
    Vector3 PoleAxis = Vector3::Up(), PolePosition;
    Ref<Transform> PoleTarget;
    float PoleWeight = 0;
    float Clamp = 0.1f;  // 0 aims all round, 1 not at all
    float Smoothing = 2;

    FIELDS(Bone, Axis, Target, Position, Weight, PoleAxis, PolePosition, PoleTarget, PoleWeight, Clamp, Smoothing)

private:
    void Act(Figure& figure, float seconds) override;
    Vector3 _way;  // in the figure's space
};

// Sets the feet on the ground below them and along its slope, and lowers the hips to reach it.
class Grounder final : public Reflex {
public:
    float Reach = 0.5f;  // metres up and down

    FIELDS(Weight, Reach)

private:
    void Act(Figure& figure, float seconds) override;
    struct Ground {
        float Height = 0;
        Vector3 Up{0, 1, 0};  // in the figure's space
    };
    std::vector<Ground> _below;  // by limb
    float _hips = 0;
};

}  // namespace engine
