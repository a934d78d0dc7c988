#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace engine {

enum class Keep { World, Local };  // what a new parent leaves as it was

// Where an object is, in its parent's frame and in the world. Every object has one; in the interface it is a Rectangle.
class Transform : public Component {
public:
    int Id() const;  // its object's
    Vector3 LocalPosition() const { return _position; }
    Quaternion LocalRotation() const { return _rotation; }
    Vector3 LocalScale() const { return _scale; }
    Vector3 LocalEulerAngles() const { return _rotation.EulerAngles(); }
    void SetLocalPosition(Vector3 position);
    void SetLocalRotation(Quaternion rotation);
    void SetLocalEulerAngles(Vector3 degrees) { SetLocalRotation(Quaternion::Euler(degrees)); }
    void SetLocalScale(Vector3 scale);

    Vector3 Position() const { return ToWorld().Position(); }
    Quaternion Rotation() const;
    Vector3 EulerAngles() const { return Rotation().EulerAngles(); }
    Vector3 Scale() const;  // in the world, as far as turned parents allow
    void SetPosition(Vector3 position);
    void SetRotation(Quaternion rotation);
    void SetEulerAngles(Vector3 degrees) { SetRotation(Quaternion::Euler(degrees)); }
    void SetPlace(Vector3 position, Quaternion rotation);

    Vector3 Forward() const { return Rotation() * Vector3::Forward(); }
    Vector3 Up() const { return Rotation() * Vector3::Up(); }
    Vector3 Right() const { return Rotation() * Vector3::Right(); }
    void SetForward(Vector3 direction);  // a zero direction changes nothing

    const Matrix& ToWorld() const;
    Vector3 PointToWorld(Vector3 point) const { return ToWorld().Point(point); }
    Vector3 PointToLocal(Vector3 point) const { return ToWorld().Inverse().Point(point); }
    Vector3 DirectionToWorld(Vector3 direction) const { return Rotation() * direction; }
    Vector3 DirectionToLocal(Vector3 direction) const { return Rotation().Inverse() * direction; }

    void LookAt(Vector3 point, Vector3 up = Vector3::Up());
    void Move(Vector3 by);  // along its own axes
    void MoveInWorld(Vector3 by) { SetPosition(Position() + by); }
    void Turn(Vector3 degrees);  // about its own axes
    void Turn(Vector3 worldAxis, float degrees);

    Transform* Parent() const { return _parent; }
    void SetParent(Transform* parent, Keep keep = Keep::World);
    std::size_t SiblingIndex() const;  // drawing and layout order
    void SetSiblingIndex(std::size_t index);
    void SetFirstSibling() { SetSiblingIndex(0); }
    void SetLastSibling();
    const std::vector<Transform*>& AllChildren() const { return _children; }  // dying ones too: for engine code

    // Grows with every change of this place or one above it: what follows a transform compares it instead of matrices.
    unsigned Version() const;

    // Told within each call that writes this very place or hangs it elsewhere, but not when only one above it moves:
    // for physics, which follows thousands and moves a raft as one.
    class Follower {
    public:
        virtual void OnPlaced() = 0;

    protected:
        ~Follower() = default;
    };
    void SetFollower(Follower* follower) { _follower = follower; }

    void Describe(Fields& fields);  // "at", "turn", "scale"

protected:
    // Moved, or a parent was: told once, until someone asks for its place again.
    virtual void OnMoved() {}
    virtual void OnHung() {}             // below another parent, its local numbers as before
    virtual void OnChildrenChanged() {}  // one came, went, was switched on or off, or changed its place in their order

private:
    friend class SceneObject;
    friend class Trees;
    friend class World;
    void Placed();
    void Moved();
    void TellParent() const {
        if (_parent) _parent->OnChildrenChanged();
    }
    std::vector<Transform*>& Siblings() const;  // with itself
    Transform* _parent = nullptr;
    std::vector<Transform*> _children;
    Vector3 _position, _scale = Vector3::One();
    Quaternion _rotation;
    mutable Matrix _toWorld;
    mutable Quaternion _turned;  // its rotation in the world
    mutable Vector3 _signs;      // of its scale and those above: what lies in a mirrored frame turns the other way
    mutable bool _fresh = false;
    mutable unsigned _version = 0;
    Follower* _follower = nullptr;
};

}  // namespace engine
