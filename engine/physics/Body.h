#pragma once
#include "engine/scene/Component.h"

#include <optional>

namespace engine {

namespace solids {
class Dynamics;
}

enum class Push { Force, Impulse, Acceleration };

// Makes the colliders on and below its object one body. A kinematic one goes where its transform is written and reports
// what it meets; any other falls, rolls and is pushed.
class Body final : public Component {
public:
    bool Kinematic() const { return _kinematic; }
    void SetKinematic(bool kinematic);  // switched off, the body drops from where it is, at rest
    void SetGravity(bool gravity) { _gravity = gravity; }
    float Mass() const { return _mass; }
    void SetMass(float mass) { _mass = mass; }
    float Drag() const { return _drag; }
    void SetDrag(float drag) { _drag = drag; }
    bool Continuous() const { return _continuous; }
    void SetContinuous(bool continuous) { _continuous = continuous; }  // swept from its last pose: misses nothing thin

    // What flies and carries it, like a raft that it lies on, doesn't count.
    Vector3 Velocity() const { return _velocity; }
    void SetVelocity(Vector3 velocity) { _velocity = velocity; }

    // Both act in the next step; until then Velocity reads what it was.
    void Push(Vector3 by, engine::Push as = engine::Push::Force);
    void Spin(Vector3 impulse);

    void Describe(Fields& fields);  // "Kinematic", "Gravity", "Mass", "Drag", "SpinDrag", "Continuous"

private:
    friend class solids::Dynamics;
    void OnEnable() override;
    void OnDisable() override;
    bool _kinematic = false, _gravity = true, _continuous = false;
    float _mass = 1, _drag = 0, _spinDrag = 0.05f;
    Vector3 _velocity, _known, _spin;        // metres and radians a second; as the last step left it
    Vector3 _impulse, _boost, _spinImpulse;  // wait for the next step
};

// Hangs the Body of its object on the nearest one above, at its own origin: for ragdolls, whose bodies never meet each
// other.
class Joint final : public Component {
public:
    // Degrees to either side of the pose at rest: about Axis, about SwingAxis, and about what lies across both.
    float TwistMin = -20, TwistMax = 20, Swing = 30, Swing2 = 30;
    Vector3 Axis = Vector3::Up(), SwingAxis = Vector3::Right();
    // How it is turned from the other body at rest. Unless set, as it is when it first wakes.
    std::optional<Quaternion> Rest;
    FIELDS(TwistMin, TwistMax, Swing, Swing2, Axis, SwingAxis, Rest)

private:
    void Awake() override;
    void OnEnable() override;
    void OnDisable() override;
};

}  // namespace engine
