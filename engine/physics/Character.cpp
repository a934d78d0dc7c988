/*
 * Walks a capsule through the solids around it and writes the way it managed back to its object's
 * transform. Move, Settle and SetHeight each take a Walker from Start, let it go its way and hand
 * the sum to Shift. The walker reckons in the frame of the space that holds the entry, so ways are
 * turned into that frame before and out of it after. Without an entry, while switched off, nothing
 * moves.
 */
#include "engine/physics/Character.h"

#include "engine/physics/Walker.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"

namespace engine {

using namespace solids;

void Character::OnEnable() {
    Collider::OnEnable();
    GetWorld().Get<Physics>().GetState().Encounters.Join(*this);
}

void Character::OnDisable() {
    Collider::OnDisable();
    GetWorld().Get<Physics>().GetState().Encounters.Leave(*this);
}

Walker Character::Start(float reach) const {
    Physics::State& state = GetWorld().Get<Physics>().GetState();
    // The entry's place and its space are read next, so they have to be up to date first.
    state.Spaces.Now();
    return {state, *_entry, UpIn(Spaces::FrameOf(GetTransform(), *_entry->In)), reach};
}

bool Character::Move(Vector3 delta) {
    _grounded = false;
    _velocity = {};
    if (!_entry) return false;
    Walker walker = Start(delta.Length() + _stepHeight);
    walker.Free();
    walker.Walk(_entry->In->At.Rotation.Inverse() * delta, _stepHeight, _slopeLimit);
    Shift(walker.By());
    _grounded = walker.Below();
    if (const float time = GetWorld().GetClock().Delta(); time > 0)
        _velocity = _entry->In->At.Rotation * walker.By() / time;
    return _grounded;
}

void Character::Settle() {
    _velocity = {};
    if (!_entry) return;
    Walker walker = Start(_stepHeight);
    walker.Free();
    walker.Settle(_stepHeight);
    Shift(walker.By());
    _grounded = walker.Below();
}

void Character::SetHeight(float height) {
    // No capsule is shorter than its two round ends, so less counts as that. Half of what it grows
    // goes below the middle: from 1 to 1.8 at radius 0.3, the feet need 0.4 more.
    const float feet = (std::max(height, 2 * _radius) - std::max(_height, 2 * _radius)) / 2;
    if (_entry && feet > 0) {
        Walker walker = Start(2 * feet);
        walker.Grow(feet * GetTransform().Scale().y);
        Shift(walker.By());
    }
    Change(_height, height);
}

// By a way told in its space, written where it is kept: a standing one keeps its place to the last digit.
void Character::Shift(Vector3 by) {
    if (by == Vector3{}) return;
    Transform& at = GetTransform();
    const Transform* parent = at.Parent();
    const Space& space = *_entry->In;
    if (!parent) return at.SetLocalPosition(at.LocalPosition() + space.At.Rotation * by);
    // If the object is itself the space's root, its parent lies outside, and the way has to go
    // through the world.
    const bool within = space.Root && &space.Root->Of() != &at;
    const Matrix frame = within ? Spaces::FrameOf(*parent, space) : parent->ToWorld();
    at.SetLocalPosition(at.LocalPosition() + frame.Inverse().Direction(within ? by : space.At.Rotation * by));
}

// As its parent stands: on a deck that tilts it doesn't slide.
Vector3 Character::UpIn(const Matrix& frame) const {
    // Taking back its own turn leaves the parent's up.
    return frame.Direction(GetTransform().LocalRotation().Inverse() * Vector3::Up()).Normalized();
}

Form Character::MakeForm(const Matrix& frame) const {
    const Vector3 sizes = SizesOf(frame);
    return MakeCapsule(frame.Position(), UpIn(frame), _height * sizes.y, _radius * std::max(sizes.x, sizes.z));
}

void Character::Describe(Fields& fields) {
    Collider::Describe(fields);
    fields.Field("Height", _height);
    fields.Field("Radius", _radius);
    fields.Field("StepHeight", _stepHeight);
    fields.Field("SlopeLimit", _slopeLimit);
    if (fields.Reading()) Reshape();
}

}  // namespace engine

COMPONENT(engine::Character)
