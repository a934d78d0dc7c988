/*
 * Makes forms, the geometry that physics reckons with, out of colliders and their objects'
 * matrices. Switching a collider on adds an entry to the world's Spaces and switching it off
 * removes it; the pointer kept in between also tells whether it is on. Bounds and ClosestPoint
 * make a form of their own from the world matrix, so they need no entry. A changed size reaches
 * the entry through Reshape.
 */
#include "engine/physics/Colliders.h"

#include "engine/physics/Body.h"
#include "engine/physics/PhysicsState.h"
#include "engine/render/Terrain.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/shapes/Shape.h"

namespace engine {

using namespace solids;

namespace {

Spaces& SpacesOf(const Component& component) { return component.GetWorld().Get<Physics>().GetState().Spaces; }

}  // namespace

void Collider::OnEnable() { _entry = &SpacesOf(*this).Add(*this); }

void Collider::OnDisable() {
    if (_entry) SpacesOf(*this).Remove(*std::exchange(_entry, nullptr));
}

void Collider::Reshape() {
    if (_entry) SpacesOf(*this).Reshape(*_entry);
}

void Collider::SetTrigger(bool trigger) {
    if (trigger == _trigger) return;
    _trigger = trigger;
    if (!_entry) return;
    // Both calls are virtual: a Character leaves the encounters here too, and joins them again.
    OnDisable();  // met anew as what it is now
    OnEnable();
}

Bounds Collider::Bounds() const { return Around(MakeForm(GetTransform().ToWorld())); }

Vector3 Collider::ClosestPoint(Vector3 point) const { return Closest(MakeForm(GetTransform().ToWorld()), point); }

unsigned Collider::Serial() const { return _entry ? _entry->Serial : 0; }
Body* Collider::Body() const { return Object().GetAbove<engine::Body>(); }

void Collider::Describe(Fields& fields) {
    bool trigger = _trigger;
    fields.Field("Trigger", trigger);
    // Through the setter, so that a value read in makes a new entry; when writing, it is the same
    // value and nothing happens.
    SetTrigger(trigger);
}

void BoxCollider::Describe(Fields& fields) {
    Collider::Describe(fields);
    fields.Field("Center", _center);
    fields.Field("Size", _size);
    if (fields.Reading()) Reshape();
}

void SphereCollider::Describe(Fields& fields) {
    Collider::Describe(fields);
    fields.Field("Center", _center);
    fields.Field("Radius", _radius);
    if (fields.Reading()) Reshape();
}

void CapsuleCollider::Describe(Fields& fields) {
    Collider::Describe(fields);
    fields.Field("Center", _center);
    fields.Field("Radius", _radius);
    fields.Field("Height", _height);
    fields.Field("Axis", _axis);
    if (fields.Reading()) Reshape();
}

void MeshCollider::Describe(Fields& fields) {
    Collider::Describe(fields);
    fields.Field("Surface", _surface);
    if (fields.Reading()) Reshape();
}

Form BoxCollider::MakeForm(const Matrix& frame) const { return MakeBlock(frame, _center, _size); }

Form SphereCollider::MakeForm(const Matrix& frame) const {
    const Vector3 sizes = SizesOf(frame);
    // A ball is a capsule without length. It stays round by taking the greatest scale: radius 0.5
    // at scale (1, 2, 3) gives 1.5.
    return MakeCapsule(frame.Point(_center), {}, 0, _radius * std::max({sizes.x, sizes.y, sizes.z}));
}

Form CapsuleCollider::MakeForm(const Matrix& frame) const {
    const int axis = static_cast<int>(_axis);
    Vector3 sizes = SizesOf(frame), along;
    (&along.x)[axis] = 1;
    // Takes the scale along the axis out, so that the radius sees only the two across. Along Y at
    // scale (1, 3, 2), height 2 and radius 0.5 become 6 and 1.
    const float length = std::exchange((&sizes.x)[axis], 0.f);
    const float radius = _radius * std::max({sizes.x, sizes.y, sizes.z});
    return MakeCapsule(frame.Point(_center), frame.Direction(along).Normalized(), _height * length, radius);
}

Form MeshCollider::MakeForm(const Matrix& frame) const {
    const Vector3 sizes = SizesOf(frame);
    // Scaled to nothing in all directions, the frame would have no inverse to take below.
    if (!_surface || std::max({sizes.x, sizes.y, sizes.z}) < 1e-5f) return Nothing{frame.Position()};
    return MeshForm{_surface.get(), frame, frame.Inverse()};
}

Form TerrainCollider::MakeForm(const Matrix& frame) const {
    const Terrain* terrain = Object().Get<Terrain>();
    // The height's scale alone decides here. The form points at the terrain's own samples.
    if (!terrain || SizesOf(frame).y < 1e-5f) return Nothing{frame.Position()};
    return GroundForm{&terrain->Samples(), frame, frame.Inverse()};
}

}  // namespace engine

RESOURCE(engine::Surface, [](engine::Resources&, const std::string& name) -> std::shared_ptr<engine::Surface> {
    if (!engine::Shape::Exists(name)) return nullptr;
    return std::const_pointer_cast<engine::Surface>(engine::Shape::Get(name)->Body().Exact);
})
COMPONENT(engine::BoxCollider)
COMPONENT(engine::SphereCollider)
COMPONENT(engine::CapsuleCollider)
COMPONENT(engine::MeshCollider)
COMPONENT(engine::TerrainCollider)
