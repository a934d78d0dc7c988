#pragma once
// The exact geometry under colliders and queries. Three kinds of convex solid are all there is: meshes and terrain are
// faces. Everything is told relative to a point near by, so that single precision holds to a hundredth of a millimetre
// far out too.

#include "engine/core/Maths.h"

#include <array>
#include <optional>

namespace engine::solids {

// Shapes overlap when they are deeper than this in each other: touching ones do not, whatever rounding did to them.
constexpr float Slack = 0.001f;

struct Round {  // a sphere when both ends are one
    Vector3 From, To;
    float Radius = 0;
    Vector3 Center() const { return (From + To) * 0.5f; }
};
struct Block {
    Vector3 Middle;
    std::array<Vector3, 3> Axes{Vector3::Right(), Vector3::Up(), Vector3::Forward()};  // of length 1, across each other
    Vector3 Half;
    Vector3 Center() const { return Middle; }
};
struct Face {  // clockwise seen from its front
    Vector3 A, B, C;
    Vector3 Center() const { return (A + B + C) / 3; }
    Vector3 Normal() const { return Cross(B - A, C - A).Normalized(); }
};

inline Round Moved(const Round& s, Vector3 by) { return {s.From + by, s.To + by, s.Radius}; }
inline Block Moved(const Block& s, Vector3 by) { return {s.Middle + by, s.Axes, s.Half}; }
inline Face Moved(const Face& s, Vector3 by) { return {s.A + by, s.B + by, s.C + by}; }

// How far two solids are apart, or how deep in each other (then less than 0), and the way out of the second one.
struct Gap {
    float Distance = 0;
    Vector3 Normal, Point;  // on the second
};
Gap Between(const Round& a, const Round& b);
Gap Between(const Round& a, const Block& b);
Gap Between(const Round& a, const Face& b);

// Where a solid that moves straight on first touches another.
struct Touch {
    float Distance = 0;
    Vector3 Normal{}, Point{};
    bool Inside = false;  // overlaps at the start: then there is nothing else to tell
};
struct Way {
    Vector3 Direction;  // of length 1
    float Length = 0;
};

Vector3 Closest(const Round& solid, Vector3 point);  // a point inside answers itself
Vector3 Closest(const Block& solid, Vector3 point);
Vector3 Closest(const Face& solid, Vector3 point);

Bounds Around(const Round& solid);
Bounds Around(const Block& solid);
Bounds Around(const Face& solid);

// Any two kinds. Faces stop only what comes from their front.
template <class A, class B>
bool Overlap(const A& a, const B& b);
template <class A, class B>
std::optional<Touch> Sweep(const A& moving, const Way& way, const B& still);

// From the origin. What contains it is missed.
std::optional<Touch> Cast(const Way& way, const Round& solid);
std::optional<Touch> Cast(const Way& way, const Block& solid);
std::optional<Touch> Cast(const Way& way, const Face& solid);

}  // namespace engine::solids
