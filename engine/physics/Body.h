#pragma once
#include "engine/scene/Component.h"

#include <memory>

namespace engine {

enum class Push { Force, Impulse, Acceleration };

// Makes the colliders on and below its object one body. A kinematic one goes where its transform is written and reports
// what it meets; any other falls, rolls and is pushed.
class Body final : public Component {
public:
    bool Kinematic() const { return _kinematic; }
    void SetKinematic(bool kinematic);  // switched off, the body drops from where it is, at rest
    bool Gravity() const { return _gravity; }
    void SetGravity(bool gravity);
    float Mass() const { return _mass; }
    void SetMass(float mass);
    float Drag() const { return _drag; }
    void SetDrag(float drag);
    float SpinDrag() const { return _spinDrag; }
    void SetSpinDrag(float drag);
    bool Continuous() const { return _continuous; }
    void SetContinuous(bool continuous) { _continuous = continuous; }  // sweeps from the last pose: misses nothing thin

    Vector3 Velocity() const { return _velocity; }
    void SetVelocity(Vector3 velocity);
    Vector3 SpinVelocity() const { return _spin; }  // degrees a second, about each axis
    void SetSpinVelocity(Vector3 degrees);

    // These act in the next step; until then Velocity reads what it was.
    void Push(Vector3 by, engine::Push as = engine::Push::Force);
    void PushAt(Vector3 point, Vector3 by, engine::Push as = engine::Push::Force);
    void Spin(Vector3 impulse);

    void Describe(Fields& fields);  // "Kinematic", "Gravity", "Mass", "Drag", "SpinDrag", "Continuous"

private:
    friend class Physics;
    void OnEnable() override;
    void OnDisable() override;
    bool _kinematic = false, _gravity = true, _continuous = false;
    float _mass = 1, _drag = 0, _spinDrag = 0.05f;
    Vector3 _velocity, _spin;
};

// Hangs the Body of its object on the nearest one above, at its own origin: for ragdolls.
class Joint final : public Component {
public:
    // Degrees to either side of the pose in which the template was written.
    float TwistMin = -20, TwistMax = 20;  // about Axis
    float Swing = 30, Swing2 = 30;        // about SwingAxis, and about the axis across both
    Vector3 Axis = Vector3::Up(), SwingAxis = Vector3::Right();
    FIELDS(TwistMin, TwistMax, Swing, Swing2, Axis, SwingAxis)

private:
    friend class Physics;
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace engine
