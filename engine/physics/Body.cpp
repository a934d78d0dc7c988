/*
 * Signs bodies and joints in and out of the physics of their world as they are switched on and
 * off, and gathers pushes and spins until the next step takes them.
 */
#include "engine/physics/Body.h"

#include "engine/physics/PhysicsState.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

namespace engine {

namespace {

Physics::State& StateOf(const Component& component) { return component.GetWorld().Get<Physics>().GetState(); }

// Starts at the parent, so that a joint never finds the Body of its own object.
const Body* BodyAbove(const SceneObject& object) {
    return object.Parent() ? object.Parent()->GetAbove<Body>() : nullptr;
}

}  // namespace

void Body::OnEnable() {
    StateOf(*this).Dynamics.Join(*this);
    StateOf(*this).Encounters.Join(*this);
}

void Body::OnDisable() {
    StateOf(*this).Dynamics.Leave(*this);
    StateOf(*this).Encounters.Leave(*this);
}

void Body::SetKinematic(bool kinematic) {
    // Setting what is set already must not stop a moving body: the lines below also drop pushes
    // that still wait.
    if (kinematic == _kinematic) return;
    _kinematic = kinematic;
    _velocity = _spin = _impulse = _boost = _spinImpulse = {};
}

// Forces and accelerations count for one step, so a force of 10 over 0.02 s adds 0.2; an impulse
// is added whole.
void Body::Push(Vector3 by, engine::Push as) {
    if (as == engine::Push::Acceleration)
        _boost += by * static_cast<float>(Clock::Step);
    else
        _impulse += as == engine::Push::Force ? by * static_cast<float>(Clock::Step) : by;
}

void Body::Spin(Vector3 impulse) { _spinImpulse += impulse; }

void Body::Describe(Fields& fields) {
    fields.Field("Kinematic", _kinematic);
    fields.Field("Gravity", _gravity);
    fields.Field("Mass", _mass);
    fields.Field("Drag", _drag);
    fields.Field("SpinDrag", _spinDrag);
    fields.Field("Continuous", _continuous);
}

void Joint::Awake() {
    // The turn as seen from the body above: 50 degrees under one at 30, about the same axis, gives
    // 20.
    if (const Body* above = BodyAbove(Object()); above && !Rest)
        Rest = above->GetTransform().Rotation().Inverse() * GetTransform().Rotation();
}

void Joint::OnEnable() { StateOf(*this).Dynamics.Join(*this); }
void Joint::OnDisable() { StateOf(*this).Dynamics.Leave(*this); }

}  // namespace engine

COMPONENT(engine::Body)
COMPONENT(engine::Joint)
