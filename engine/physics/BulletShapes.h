#pragma once
// The solids of colliders as Bullet knows them. For the engine's own code.

#include "engine/physics/Forms.h"

#include <btBulletDynamicsCommon.h>

#include <memory>

namespace engine::solids {

inline btVector3 To(Vector3 v) { return {v.x, v.y, v.z}; }
inline btQuaternion To(Quaternion q) { return {q.x, q.y, q.z, q.w}; }
inline btTransform To(const Pose& pose) { return btTransform(To(pose.Rotation), To(pose.Position)); }
inline Vector3 From(const btVector3& v) { return {v.x(), v.y(), v.z()}; }
inline Quaternion From(const btQuaternion& q) { return Quaternion{q.x(), q.y(), q.z(), q.w()}.Normalized(); }
inline Pose From(const btTransform& t) { return {From(t.getOrigin()), From(t.getRotation())}; }

struct Shape {
    std::shared_ptr<btCollisionShape> Is;  // none for what isn't there
    btTransform At;                        // in the form's frame
    float Volume = 0;
    std::shared_ptr<const void> Keeps;  // what it reads from
};

// Loose bodies can't be surfaces: they get the hull around it.
Shape MakeShape(const Form& form, bool loose);
bool SameSize(const Form& a, const Form& b);  // then the shape serves on, elsewhere

}  // namespace engine::solids
