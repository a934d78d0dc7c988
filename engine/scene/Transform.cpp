#include "engine/scene/Transform.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Guard.h"
#include "engine/scene/Scenes.h"

#include <algorithm>

namespace engine {
namespace {

constexpr float Sign(float value) { return value < 0 ? -1.f : 1.f; }
constexpr Vector3 Signs(Vector3 v) { return {Sign(v.x), Sign(v.y), Sign(v.z)}; }

// How a rotation looks from outside a mirrored frame.
constexpr Quaternion Mirrored(Quaternion q, Vector3 signs) {
    return {q.x * signs.y * signs.z, q.y * signs.x * signs.z, q.z * signs.x * signs.y, q.w};
}

// Left as it is unless it drifted, so that what was set reads back the same.
Quaternion Unit(Quaternion q) {
    const float length = q.x * q.x + q.y * q.y + q.z * q.z + q.w * q.w;
    return std::abs(length - 1) > 1e-6f ? q.Normalized() : q;
}

}  // namespace

int Transform::Id() const { return Object().Id(); }

void Transform::SetLocalPosition(Vector3 position) {
    if (position == _position) return;
    _position = position;
    Placed();
}

void Transform::SetLocalRotation(Quaternion rotation) {
    rotation = Unit(rotation);
    if (rotation == _rotation) return;
    _rotation = rotation;
    Placed();
}

void Transform::SetLocalScale(Vector3 scale) {
    if (scale == _scale) return;
    _scale = scale;
    Placed();
}

void Transform::Placed() {
    if (_follower) _follower->OnPlaced();
    Moved();
}

void Transform::Moved() {
    if (!_fresh) return;  // then nothing below is fresh either
    _fresh = false;
    OnMoved();
    for (Transform* child : _children) child->Moved();
}

const Matrix& Transform::ToWorld() const {
    if (_fresh) return _toWorld;
    _toWorld = Matrix::Place(_position, _rotation, _scale);
    _turned = _rotation;
    _signs = Signs(_scale);
    if (_parent) {
        _toWorld = _parent->ToWorld() * _toWorld;
        _turned = Unit(_parent->_turned * Mirrored(_rotation, _parent->_signs));
        _signs = _signs * _parent->_signs;
    }
    ++_version;
    _fresh = true;
    return _toWorld;
}

Quaternion Transform::Rotation() const {
    ToWorld();
    return _turned;
}

unsigned Transform::Version() const {
    ToWorld();
    return _version;
}

Vector3 Transform::Scale() const {
    const Matrix& m = ToWorld();
    return {Dot({m.m[0][0], m.m[0][1], m.m[0][2]}, _turned * Vector3::Right()),
            Dot({m.m[1][0], m.m[1][1], m.m[1][2]}, _turned * Vector3::Up()),
            Dot({m.m[2][0], m.m[2][1], m.m[2][2]}, _turned * Vector3::Forward())};
}

void Transform::SetPosition(Vector3 position) {
    SetLocalPosition(_parent ? _parent->PointToLocal(position) : position);
}

void Transform::SetRotation(Quaternion rotation) {
    SetLocalRotation(_parent ? Mirrored(_parent->Rotation().Inverse() * Unit(rotation), _parent->_signs) : rotation);
}

void Transform::SetPlace(Vector3 position, Quaternion rotation) {
    SetRotation(rotation);
    SetPosition(position);
}

void Transform::SetForward(Vector3 direction) {
    if (direction.Normalized() != Vector3{}) SetRotation(Quaternion::Look(direction));
}

void Transform::LookAt(Vector3 point, Vector3 up) {
    const Vector3 direction = point - Position();
    if (direction.Normalized() != Vector3{}) SetRotation(Quaternion::Look(direction, up));
}

void Transform::Move(Vector3 by) { SetPosition(Position() + Rotation() * by); }
void Transform::Turn(Vector3 degrees) { SetLocalRotation(_rotation * Quaternion::Euler(degrees)); }
void Transform::Turn(Vector3 worldAxis, float degrees) {
    SetRotation(Quaternion::About(worldAxis, degrees) * Rotation());
}

void Transform::SetParent(Transform* parent, Keep keep) {
    if (parent == _parent || Object()._ended) return;  // what has ended goes where it is
    for (Transform* above = parent; above; above = above->_parent)
        if (above == this) return LogWarning("an object can't hang below itself: " + Object().Path());

    const Vector3 position = Position(), scale = Scale();
    const Quaternion rotation = Rotation();
    SceneObject& object = Object();
    std::erase(Siblings(), this);
    TellParent();
    _parent = parent;
    if (parent) object.EnterScene(parent->Object().GetScene());
    Siblings().push_back(this);
    Moved();
    OnHung();
    TellParent();

    if (keep == Keep::World) {
        SetPlace(position, rotation);
        const Vector3 above = parent ? parent->Scale() : Vector3::One();
        auto share = [](float whole, float part, float old) {
            const float fresh = std::abs(part) > 1e-20f ? whole / part : old;
            return std::abs(fresh - old) < 1e-5f * std::abs(old) ? old : fresh;  // so that it doesn't drift
        };
        SetLocalScale(
            {share(scale.x, above.x, _scale.x), share(scale.y, above.y, _scale.y), share(scale.z, above.z, _scale.z)});
    }
    if (_follower) _follower->OnPlaced();
    object.Refresh();
    if (parent && parent->Object()._ended) object.Destroy();
}

std::vector<Transform*>& Transform::Siblings() const {
    return _parent ? _parent->_children : Object().GetScene()->_roots;
}

// Those being destroyed don't count.
std::size_t Transform::SiblingIndex() const {
    std::size_t index = 0;
    for (const Transform* sibling : Siblings()) {
        if (sibling == this) break;
        index += !sibling->Object().Dying();
    }
    return index;
}

void Transform::SetSiblingIndex(std::size_t index) {
    if (Object()._ended) return;
    auto& siblings = Siblings();
    const auto from = std::find(siblings.begin(), siblings.end(), this);
    const auto before = from - siblings.begin();
    siblings.erase(from);
    auto to = siblings.begin();
    for (; to != siblings.end(); ++to)
        if (!(*to)->Object().Dying() && index-- == 0) break;
    const bool moves = to - siblings.begin() != before;
    siblings.insert(to, this);
    if (moves) TellParent();
}

void Transform::SetLastSibling() { SetSiblingIndex(Siblings().size()); }

void Transform::Describe(Fields& fields) {
    fields.Field("at", _position);
    Vector3 turn = LocalEulerAngles();
    fields.Field("turn", turn);
    fields.Field("scale", _scale);
    if (fields.Reading()) {
        if (turn != LocalEulerAngles()) _rotation = Quaternion::Euler(turn);
        Placed();
    }
}

}  // namespace engine

COMPONENT(engine::Transform)
