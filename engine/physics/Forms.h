#pragma once
// What a collider is made of, in the frame of its Space, and how queries meet it: one solid, or a surface of many
// faces.

#include "engine/physics/BoundsTree.h"
#include "engine/physics/Solids.h"

#include <memory>
#include <variant>
#include <vector>

namespace engine {
struct HeightSamples;
struct Surface;
}  // namespace engine

namespace engine::solids {

// Where a frame stands in another, without scale.
struct Pose {
    Vector3 Position;
    Quaternion Rotation;

    Vector3 Out(Vector3 point) const { return Position + Rotation * point; }
    Vector3 In(Vector3 point) const { return Rotation.Inverse() * (point - Position); }
    Matrix ToMatrix() const { return Matrix::Place(Position, Rotation, Vector3::One()); }
    Pose SeenFrom(const Pose& other) const {
        const Quaternion back = other.Rotation.Inverse();
        return {back * (Position - other.Position), back * Rotation};
    }
};

inline Round Turned(const Round& s, Quaternion by) { return {by * s.From, by * s.To, s.Radius}; }
inline Block Turned(const Block& s, Quaternion by) {
    return {by * s.Middle, {by * s.Axes[0], by * s.Axes[1], by * s.Axes[2]}, s.Half};
}
inline Face Turned(const Face& s, Quaternion by) { return {by * s.A, by * s.B, by * s.C}; }
template <class S>
S In(const S& solid, const Pose& frame) {
    return Turned(Moved(solid, -frame.Position), frame.Rotation.Inverse());
}
template <class S>
S Out(const S& solid, const Pose& frame) {
    return Moved(Turned(solid, frame.Rotation), frame.Position);
}

struct Nothing {  // scaled away
    Vector3 At;
};
struct MeshForm {
    const Surface* Of = nullptr;  // kept by its collider
    Matrix Out, In;               // from its own frame to the space's and back
};
struct GroundForm {
    const HeightSamples* Of = nullptr;
    Matrix Out, In;
};
struct Form : std::variant<Nothing, Round, Block, MeshForm, GroundForm> {
    using variant::variant;
};

inline Vector3 SizesOf(const Matrix& frame) {  // that a frame gives to what is 1 long along each of its axes
    const auto length = [&](int i) { return Vector3{frame.m[i][0], frame.m[i][1], frame.m[i][2]}.Length(); };
    return {length(0), length(1), length(2)};
}
Form MakeCapsule(Vector3 center, Vector3 axis, float height, float radius);  // too short for its radius: a sphere
Form MakeBlock(const Matrix& frame, Vector3 center, Vector3 size);

Bounds Around(const Form& form);

using Solid = std::variant<Round, Block, Face>;
void Gather(const Form& form, const Bounds& near, std::vector<Solid>& solids);  // what of it may lie there

inline Beam BeamOf(const Bounds& probe, const Way& way, float& share) {
    return {probe.Center, way.Direction * way.Length, probe.Size * 0.5f + Vector3::One() * Slack, &share};
}

// All told in the space's frame.
std::optional<Touch> Cast(Vector3 from, const Way& way, const Form& form);
std::optional<Touch> Sweep(const Round& probe, const Way& way, const Form& form);
std::optional<Touch> Sweep(const Block& probe, const Way& way, const Form& form);
bool Overlap(const Round& probe, const Form& form);
bool Overlap(const Block& probe, const Form& form);
Form Moved(const Form& form, Vector3 by);
Form Seen(const Form& form, const Pose& frame);  // from another frame in the same space
bool Alike(const Form& a, const Form& b);        // to a millimetre
Form Grown(const Form& form, float by);          // surfaces stay as they are
std::optional<Touch> Sweep(const Form& a, const Pose& aInB, const Way& way, const Form& b);
bool Overlap(const Form& a, const Pose& aInB, const Form& b);  // each in its own space
Vector3 Closest(const Form& form, Vector3 point);

}  // namespace engine::solids
