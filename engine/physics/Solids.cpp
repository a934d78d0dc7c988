/*
 * Works out how rounds, blocks and faces meet: their closest points, bounds, overlaps, sweeps and
 * rays. A Round is a line with a radius, so its tests rest on Between, the gap from that line to
 * the other solid, and its sweeps advance by that gap until it closes. Blocks and faces among each
 * other are tested by looking for an axis that parts them, and their sweeps intersect the
 * stretches of the way during which each axis overlaps. Normals point from the still solid towards
 * the moving one. Rays start at the origin, so the solid must be given relative to their start.
 */
#include "engine/physics/Solids.h"

#include <limits>

namespace engine::solids {

namespace {

constexpr float Far = std::numeric_limits<float>::infinity();
constexpr float Parallel = 1e-4f;  // slower than this, two surfaces slide past each other

// Counts on x, y and z lying one after another; axis must be 0, 1 or 2.
float Part(const Vector3& v, int axis) { return (&v.x)[axis]; }

Vector3 Within(const Block& block, Vector3 point) {  // in the block's own axes
    // The axes must have length 1 and be square to each other, or the three products wouldn't be
    // lengths along them. Outward turns such a vector back but doesn't add Middle: callers add it
    // for points and leave it out for directions.
    const Vector3 away = point - block.Middle;
    return {Dot(away, block.Axes[0]), Dot(away, block.Axes[1]), Dot(away, block.Axes[2])};
}
Vector3 Outward(const Block& block, Vector3 v) {
    return block.Axes[0] * v.x + block.Axes[1] * v.y + block.Axes[2] * v.z;
}
Vector3 Clamped(Vector3 v, Vector3 half) {
    return {std::clamp(v.x, -half.x, half.x), std::clamp(v.y, -half.y, half.y), std::clamp(v.z, -half.z, half.z)};
}

struct Pair {
    Vector3 a, b;
};

Vector3 OnSegment(Vector3 from, Vector3 to, Vector3 point) {
    const Vector3 along = to - from;
    const float sqr = along.SqrLength();
    // A segment shorter than a millionth counts as its first point, which avoids dividing by
    // nearly 0.
    return sqr < 1e-12f ? from : from + along * Clamp01(Dot(point - from, along) / sqr);
}

Pair ClosestPair(Vector3 a0, Vector3 a1, Vector3 b0, Vector3 b1) {
    const Vector3 u = a1 - a0, v = b1 - b0, w = a0 - b0;
    const float uu = u.SqrLength(), vv = v.SqrLength();
    if (uu < 1e-12f) return {a0, OnSegment(b0, b1, a0)};
    if (vv < 1e-12f) return {OnSegment(a0, a1, b0), b0};
    const float uv = Dot(u, v), uw = Dot(u, w), vw = Dot(v, w), across = uu * vv - uv * uv;
    // The best s for endless lines, then the best t for that s, then s once more, as clamping t
    // may have moved it. From (0,0,0)-(2,0,0) to (3,1,0)-(3,5,0), s comes out as 1.5 and is
    // clamped to 1, t is clamped to 0, and the pair is (2,0,0) and (3,1,0). Parallel lines have no
    // single best s, so they start from the middle.
    float s = across > 1e-7f * uu * vv ? Clamp01((uv * vw - uw * vv) / across) : 0.5f;
    const float t = Clamp01((uv * s + vw) / vv);
    s = Clamp01((uv * t - uw) / uu);
    return {a0 + u * s, b0 + v * t};
}

// The squared distance of a point on its way through a block's axes is convex, with a slope that bends where the point
// crosses a side: the least lies where the slope changes its sign.
float NearestShare(Vector3 from, Vector3 along, Vector3 half) {
    // Half the derivative of the squared distance. It is 0 while the point is inside the block.
    const auto slope = [&](float share) {
        const Vector3 at = from + along * share;
        return Dot(at - Clamped(at, half), along);
    };
    float low = 0, high = 1, below = slope(0), above = slope(1);
    if (below >= 0) return 0;
    if (above <= 0) return 1;
    // Keeps `below` under 0 and `above` at 0 or more while the range shrinks. Afterwards no bend
    // is left between low and high, so the slope is straight there and one interpolation is exact.
    // With half sizes of 1 and a way from x = -3 to 5, the slope is -16 at the start and 0 at
    // share 0.25, so the answer is 0.25, where the block is entered.
    for (int axis = 0; axis < 3; ++axis)
        for (const float side : {-Part(half, axis), Part(half, axis)}) {
            const float speed = Part(along, axis);
            if (std::abs(speed) < 1e-9f) continue;
            const float bend = (side - Part(from, axis)) / speed;
            if (bend <= low || bend >= high) continue;
            const float here = slope(bend);
            if (here < 0)
                low = bend, below = here;
            else
                high = bend, above = here;
        }
    return above - below < 1e-12f ? (low + high) / 2 : low - below * (high - low) / (above - below);
}

// Where two points lie in each other's surfaces, `apart` tells the way out.
Gap Facing(Vector3 a, Vector3 b, float reach, Vector3 apart) {
    // The distance falls below 0 as the solids sink into each other. Points closer than a
    // millionth give no usable direction, hence `apart`.
    const Vector3 away = a - b;
    const float length = away.Length();
    const Vector3 normal = length > 1e-6f ? away / length : apart;
    return {length - reach, normal, b};
}

Vector3 AnyAcross(Vector3 v) {
    // Up serves unless v is within about 45 degrees of it, so the product doesn't shrink to nearly
    // nothing. A v of length 0, as from a sphere, gives Up.
    const Vector3 across = Cross(v, std::abs(v.y) < 0.7f * v.Length() ? Vector3::Up() : Vector3::Right());
    return across.SqrLength() > 1e-12f ? across.Normalized() : Vector3::Up();
}

}  // namespace

Vector3 Closest(const Round& solid, Vector3 point) {
    const Vector3 core = OnSegment(solid.From, solid.To, point), away = point - core;
    const float length = away.Length();
    // Points inside come back as they are. That also covers a length of 0, so the division below
    // has something to divide by.
    return length <= solid.Radius ? point : core + away * (solid.Radius / length);
}

Vector3 Closest(const Block& solid, Vector3 point) {
    const Vector3 at = Within(solid, point), on = Clamped(at, solid.Half);
    // A point inside is returned itself, not sent through the axes and back, which would round it.
    return on == at ? point : solid.Middle + Outward(solid, on);
}

Vector3 Closest(const Face& f, Vector3 p) {
    const Vector3 ab = f.B - f.A, ac = f.C - f.A, ap = p - f.A, bp = p - f.B, cp = p - f.C;
    const float d1 = Dot(ab, ap), d2 = Dot(ac, ap), d3 = Dot(ab, bp), d4 = Dot(ac, bp), d5 = Dot(ab, cp),
                d6 = Dot(ac, cp);
    // Corners first, then edges, then the inside: each later case counts on the earlier ones
    // having been ruled out. For A (0,0,0), B (4,0,0), C (0,4,0) and the point (2,-1,0), d1 is 8,
    // d3 is -8 and vc is -64, so the nearest lies on AB at 8/16, which is (2,0,0).
    if (d1 <= 0 && d2 <= 0) return f.A;
    if (d3 >= 0 && d4 <= d3) return f.B;
    if (d6 >= 0 && d5 <= d6) return f.C;
    const float va = d3 * d6 - d5 * d4, vb = d5 * d2 - d1 * d6, vc = d1 * d4 - d3 * d2;
    if (vc <= 0 && d1 >= 0 && d3 <= 0) return f.A + ab * (d1 / (d1 - d3));
    if (vb <= 0 && d2 >= 0 && d6 <= 0) return f.A + ac * (d2 / (d2 - d6));
    if (va <= 0 && d4 >= d3 && d5 >= d6) return f.B + (f.C - f.B) * ((d4 - d3) / (d4 - d3 + d5 - d6));
    const float all = va + vb + vc;
    // The three shares add up to 0 for a face without area; its first corner then stands for it.
    return all == 0 ? f.A : f.A + ab * (vb / all) + ac * (vc / all);
}

Bounds Around(const Round& solid) {
    // Size is the full width, so the radius counts twice, once for each side.
    const Vector3 reach = Vector3::One() * solid.Radius * 2;
    Bounds bounds = Bounds::Between(solid.From, solid.To);
    bounds.Size += reach;
    return bounds;
}
Bounds Around(const Block& solid) {
    Vector3 reach;
    for (int i = 0; i < 3; ++i) {
        const Vector3 side = solid.Axes[i] * Part(solid.Half, i);
        // Each axis of the block adds its own shadow on the space's axes. A block with half sizes
        // of 1, turned by 45 degrees about up, reaches 0.71 + 0.71 = 1.41 along x.
        reach += {std::abs(side.x), std::abs(side.y), std::abs(side.z)};
    }
    return {solid.Middle, reach * 2};
}
Bounds Around(const Face& solid) { return Bounds::Between(solid.A, solid.B).With({solid.C, {}}); }

// --- Round against all: distances between a line and the other's core ---

Gap Between(const Round& a, const Round& b) {
    const Pair nearest = ClosestPair(a.From, a.To, b.From, b.To);
    // Where the two lines cross, the way out is across b's line. Facing leaves the point on that
    // line, so it is then moved out to b's surface.
    Gap gap = Facing(nearest.a, nearest.b, a.Radius + b.Radius, AnyAcross(b.To - b.From));
    gap.Point = nearest.b + gap.Normal * b.Radius;
    return gap;
}

Gap Between(const Round& a, const Block& b) {
    const Vector3 from = Within(b, a.From), to = Within(b, a.To), along = to - from;
    const Vector3 at = from + along * NearestShare(from, along, b.Half), on = Clamped(at, b.Half);
    // Some distance remains between line and block, so the nearest points give the direction; it
    // is found in the block's axes and must be turned back.
    if ((at - on).SqrLength() > 1e-10f) {
        Gap gap = Facing(at, on, a.Radius, {});
        return {gap.Distance, Outward(b, gap.Normal), b.Middle + Outward(b, on)};
    }
    // The line runs through the block: out through the side that is nearest for all of it.
    Gap gap{-Far, {}, {}};
    for (int axis = 0; axis < 3; ++axis)
        for (const float side : {1.f, -1.f}) {
            // How far the line must move for both ends to be out through this side. With a half
            // size of 2 and ends at 1 and 1.5, the near side needs 2 - 1 = 1 and the opposite one
            // 2 + 1.5 = 3.5. The smallest depth of the six wins.
            const float depth = Part(b.Half, axis) - std::min(side * Part(from, axis), side * Part(to, axis));
            if (-depth > gap.Distance) gap = {-depth, b.Axes[axis] * side, {}};
        }
    gap.Distance -= a.Radius;
    gap.Point = b.Middle + Outward(b, on);
    return gap;
}

Gap Between(const Round& a, const Face& b) {
    const Vector3 normal = b.Normal();
    const float from = Dot(a.From - b.A, normal), to = Dot(a.To - b.A, normal);
    // Ends on different sides of the plane: the line may pierce the face, and then a distance
    // between points would be 0 and tell nothing of the depth.
    if (from * to < 0) {
        const Vector3 through = a.From + (a.To - a.From) * (from / (from - to));
        if ((Closest(b, through) - through).SqrLength() < 1e-10f) {  // out on the side where the longer part is
            const float side = from + to >= 0 ? 1.f : -1.f;
            // The shorter part has to be pulled through. With ends at 3 and -1 above the plane,
            // the side is the upper one and the distance -1 less the radius.
            return {std::min(side * from, side * to) - a.Radius, normal * side, through};
        }
    }
    Pair nearest{a.From, Closest(b, a.From)};
    float least = (nearest.a - nearest.b).SqrLength();
    const auto consider = [&](Pair pair) {
        const float sqr = (pair.a - pair.b).SqrLength();
        if (sqr < least) least = sqr, nearest = pair;
    };
    // Where the line doesn't pierce the face, the nearest pair involves one of its ends or an edge
    // of the face. A sphere has a single point, for which the first pair is enough.
    if (a.From != a.To) {
        consider({a.To, Closest(b, a.To)});
        consider(ClosestPair(a.From, a.To, b.A, b.B));
        consider(ClosestPair(a.From, a.To, b.B, b.C));
        consider(ClosestPair(a.From, a.To, b.C, b.A));
    }
    return Facing(nearest.a, nearest.b, a.Radius, normal);
}

// --- Blocks and faces against each other: apart when some axis parts them ---

namespace {

struct Span {
    float low, high;
};
Span Along(const Block& block, Vector3 axis) {
    const float middle = Dot(block.Middle, axis);
    // Half the length of the block's shadow on the axis: every half size adds its part, whatever
    // the sign.
    const float reach = std::abs(Dot(block.Axes[0], axis)) * block.Half.x +
                        std::abs(Dot(block.Axes[1], axis)) * block.Half.y +
                        std::abs(Dot(block.Axes[2], axis)) * block.Half.z;
    return {middle - reach, middle + reach};
}
Span Along(const Face& face, Vector3 axis) {
    const float a = Dot(face.A, axis), b = Dot(face.B, axis), c = Dot(face.C, axis);
    return {std::min({a, b, c}), std::max({a, b, c})};
}

// Three directions stand for all the edges of a block, as the others are parallel to them. Those
// of a face aren't of length 1, which Axes allows for.
std::array<Vector3, 3> Edges(const Block& block) { return block.Axes; }
std::array<Vector3, 3> Edges(const Face& f) { return {f.B - f.A, f.C - f.B, f.A - f.C}; }

template <class Visit>
bool Sides(const Block& block, const Visit& visit) {
    return visit(block.Axes[0]) && visit(block.Axes[1]) && visit(block.Axes[2]);
}
template <class Visit>
bool Sides(const Face& face, const Visit& visit) {
    const Vector3 normal = face.Normal();
    // A face without area has no direction to offer; true means that nothing parts the two yet.
    if (normal == Vector3{}) return true;
    for (const Vector3& edge : Edges(face))
        if (!visit(Cross(edge, normal).Normalized())) return false;
    return visit(normal);
}

// Shows each axis that may part the two, of length 1, until one does.
template <class A, class B, class Visit>
bool Axes(const A& a, const B& b, const Visit& visit) {
    if (!Sides(a, visit) || !Sides(b, visit)) return false;
    for (const Vector3& one : Edges(a))
        for (const Vector3& other : Edges(b)) {
            const Vector3 across = Cross(one, other);
            const float sqr = across.SqrLength();
            // Edges within about 0.2 degrees of parallel give a product that is mostly rounding
            // error, and the axes of the sides already cover that case. Both lengths are
            // multiplied in so that the size of a face doesn't matter.
            if (sqr < 1e-5f * one.SqrLength() * other.SqrLength()) continue;
            if (!visit(across / std::sqrt(sqr))) return false;
        }
    return true;
}

template <class A, class B>
bool OverlapFlat(const A& a, const B& b) {
    return Axes(a, b, [&](Vector3 axis) {
        const Span one = Along(a, axis), other = Along(b, axis);
        // Must hold on every axis. An overlap of no more than Slack is a mere touch and doesn't
        // count.
        return one.high - other.low > Slack && other.high - one.low > Slack;
    });
}

// The corners of a solid that lie farthest along a direction: a corner, an edge or a side.
struct Front {
    std::array<Vector3, 8> Corners;
    int Count = 0;
};
Front FrontOf(const Block& block, Vector3 direction) {
    Front front;
    const float reach = Along(block, direction).high - Slack;
    for (int i = 0; i < 8; ++i) {
        // The three bits of i choose the signs: 5 is +x, -y, +z.
        const Vector3 half{i & 1 ? block.Half.x : -block.Half.x, i & 2 ? block.Half.y : -block.Half.y,
                           i & 4 ? block.Half.z : -block.Half.z};
        const Vector3 corner = block.Middle + Outward(block, half);
        if (Dot(corner, direction) >= reach) front.Corners[front.Count++] = corner;
    }
    return front;
}
Front FrontOf(const Face& face, Vector3 direction) {
    Front front;
    const float reach = Along(face, direction).high - Slack;
    for (const Vector3& corner : {face.A, face.B, face.C})
        if (Dot(corner, direction) >= reach) front.Corners[front.Count++] = corner;
    return front;
}

// A point that both hold, when they touch.
template <class A, class B>
Vector3 Shared(const A& a, const B& b, Vector3 normal) {
    // The normal points from b to a, so each solid is asked for the part that looks at the other.
    const Front one = FrontOf(a, -normal), other = FrontOf(b, normal);
    if (one.Count == 1) return one.Corners[0];
    if (other.Count == 1) return other.Corners[0];
    if (one.Count == 2 && other.Count == 2)
        return ClosestPair(one.Corners[0], one.Corners[1], other.Corners[0], other.Corners[1]).b;
    // With a side involved, begin at the middle of the smaller part and go back and forth between
    // the solids, which draws the point to where both hold it. The loop ends once a round moves it
    // by less than about 0.03 millimetres.
    const Front& less = one.Count < other.Count ? one : other;
    Vector3 point;
    for (int i = 0; i < less.Count; ++i) point += less.Corners[i] / static_cast<float>(less.Count);
    point = Closest(b, point);
    for (int i = 0; i < 50; ++i) {
        const Vector3 next = Closest(b, Closest(a, point));
        if ((next - point).SqrLength() < 1e-9f) break;
        point = next;
    }
    return point;
}

template <class A, class B>
std::optional<Touch> SweepFlat(const A& moving, const Way& way, const B& still) {
    // The stretch of the way during which all axes seen so far overlap. With spans -1..1 and 4..6
    // and full speed along the axis, it is entered at 3 and left at 7.
    float enter = -Far, leave = Far;
    Vector3 normal;
    const bool meet = Axes(moving, still, [&](Vector3 axis) {
        const Span one = Along(moving, axis), other = Along(still, axis);
        float speed = Dot(way.Direction, axis), ahead = other.low - one.high, behind = one.low - other.high;
        // Turns the axis along the motion, so that one set of formulas serves both directions and
        // -axis looks back at the moving solid.
        if (speed < 0) speed = -speed, std::swap(ahead, behind), axis = -axis;
        // `ahead` is how far the moving one must go to touch, `behind` how far it is past already, both less than 0
        // inside.
        if (behind > -Slack) return false;
        // Without speed along this axis nothing changes on it: either they overlap there already
        // or they don't meet.
        if (speed < Parallel) return ahead < -Slack;
        // An axis that overlaps by more than Slack at the start sets no time of entry. If none
        // sets one, the two are inside each other from the beginning.
        const float touches = ahead > -Slack ? std::max(ahead, 0.f) / speed : -Far;
        // On a tie the earlier axis stays, and Axes shows sides before the crossings of edges, so
        // a side's normal is preferred.
        if (touches > enter) enter = touches, normal = -axis;
        leave = std::min(leave, -behind / speed);
        return enter <= leave && enter <= way.Length;
    });
    if (!meet) return {};
    if (enter == -Far) return Touch{.Inside = true};
    return Touch{enter, normal, Shared(Moved(moving, way.Direction * enter), still, normal)};
}

// The distance of two convex solids on a straight way is convex: each step by the present closing speed falls short of
// the touch, and what once moves apart never comes nearer again.
template <class B>
std::optional<Touch> SweepRound(const Round& moving, const Way& way, const B& still) {
    float distance = 0;
    for (int i = 0; i < 48; ++i) {
        const Gap gap = Between(Moved(moving, way.Direction * distance), still);
        // Asked only at the start; later a small negative gap is just rounding at the touch.
        if (i == 0 && gap.Distance < -Slack) return Touch{.Inside = true};
        // The part of each metre that narrows the gap: with 0.5, a gap of 2 allows a step of 4.
        // Sliding past or moving away ends the search at once, and also keeps the division below
        // from blowing up.
        const float closing = -Dot(way.Direction, gap.Normal);
        if (closing < Parallel) return {};
        const float next = distance + gap.Distance / closing;  // far out, the last steps are too small to count
        if (gap.Distance < 1e-5f || next == distance) return Touch{distance, gap.Normal, gap.Point};
        distance = next;
        if (distance > way.Length) return {};
    }
    return {};
}

template <class A>
std::optional<Touch> SweepOnto(const A& moving, const Way& way, const Round& still) {  // the same, seen from the other
    // The round solid travels backwards while the other rests at its start, over the same
    // distance. The normal therefore changes sides, and the point must be carried along the way:
    // after 3 metres along x, it moves by 3 in x.
    auto touch = SweepRound(still, {-way.Direction, way.Length}, moving);
    if (!touch || touch->Inside) return touch;
    touch->Normal = -touch->Normal;
    touch->Point += way.Direction * touch->Distance;
    return touch;
}

template <class T>
constexpr bool isRound = std::is_same_v<T, Round>;

}  // namespace

template <class A, class B>
bool Overlap(const A& a, const B& b) {
    // Between takes the round solid first. Swapping the two turns the normal but not the distance,
    // which is all that is read here.
    if constexpr (isRound<A>)
        return Between(a, b).Distance < -Slack;
    else if constexpr (isRound<B>)
        return Between(b, a).Distance < -Slack;
    else
        return OverlapFlat(a, b);
}

template <class A, class B>
std::optional<Touch> Sweep(const A& moving, const Way& way, const B& still) {
    // Faces stop only what comes against their normal. Something moving along with it passes
    // through, unless it overlaps the face at the start, which is still told as Inside.
    if constexpr (std::is_same_v<B, Face>)
        if (Dot(still.Normal(), way.Direction) > 0) {  // comes from behind
            if (Overlap(moving, still)) return Touch{.Inside = true};
            return {};
        }
    if constexpr (isRound<A>)
        return SweepRound(moving, way, still);
    else if constexpr (isRound<B>)
        return SweepOnto(moving, way, still);
    else
        return SweepFlat(moving, way, still);
}

// The templates are defined here and not in the header, so each pair that others use must be
// instantiated by name. A new kind of solid needs its own line and a place in PAIRS.
#define PAIR(A, B)                             \
    template bool Overlap(const A&, const B&); \
    template std::optional<Touch> Sweep(const A&, const Way&, const B&);
#define PAIRS(A) PAIR(A, Round) PAIR(A, Block) PAIR(A, Face)
PAIRS(Round)
PAIRS(Block)
PAIRS(Face)
#undef PAIRS
#undef PAIR

// --- Rays ---

std::optional<Touch> Cast(const Way& way, const Round& solid) {
    const Vector3 along = solid.To - solid.From;
    if (along.SqrLength() > 1e-12f) {
        // A round of no size at the origin stands for the ray. Rays don't report what holds their
        // start, so Inside becomes no touch.
        const auto touch = SweepRound({}, way, solid);
        return touch && touch->Inside ? std::nullopt : touch;
    }
    const float ahead = Dot(solid.From, way.Direction), sqr = solid.From.SqrLength() - solid.Radius * solid.Radius;
    const float root = ahead * ahead - sqr;
    // In turn: the start is inside the sphere, the centre lies behind it, or the ray passes by.
    // For a centre at (10,3,0), radius 5 and a ray along x, sqr is 84 and root is 16, so the hit
    // is at 10 - 4 = 6.
    if (sqr < 0 || ahead < 0 || root < 0) return {};
    const float distance = std::max(ahead - std::sqrt(root), 0.f);
    if (distance > way.Length) return {};
    const Vector3 point = way.Direction * distance;
    return Touch{distance, (point - solid.From).Normalized(), point};
}

std::optional<Touch> Cast(const Way& way, const Block& solid) {
    const Vector3 from = Within(solid, {}), along{Dot(way.Direction, solid.Axes[0]), Dot(way.Direction, solid.Axes[1]),
                                                  Dot(way.Direction, solid.Axes[2])};
    // Each axis narrows the stretch in which the ray is between both of its sides; starting
    // `leave` at the length makes anything farther a miss.
    float enter = -Far, leave = way.Length;
    Vector3 normal;
    for (int axis = 0; axis < 3; ++axis) {
        const float at = Part(from, axis), speed = Part(along, axis), half = Part(solid.Half, axis);
        if (std::abs(speed) < 1e-8f) {
            // A ray that runs along two sides is between them for its whole way or not at all.
            if (std::abs(at) > half) return {};
            continue;
        }
        // The side that faces the ray is entered, the opposite one left. From 5 before the middle
        // of a block with a half size of 1, at full speed, that is at 4 and 6.
        const float side = speed > 0 ? -1.f : 1.f, in = (side * half - at) / speed, out = (-side * half - at) / speed;
        if (in > enter) enter = in, normal = solid.Axes[axis] * side;
        leave = std::min(leave, out);
        if (enter > leave) return {};
    }
    // The start is inside, or the block lies behind it.
    if (enter < 0) return {};
    return Touch{enter, normal, way.Direction * enter};
}

std::optional<Touch> Cast(const Way& way, const Face& solid) {
    const Vector3 ab = solid.B - solid.A, ac = solid.C - solid.A, normal = Cross(ab, ac);
    const float facing = -Dot(way.Direction, normal);
    // Only the side that the normal looks out of is hit, and a ray along the plane would divide by
    // 0.
    if (facing <= 0) return {};
    const Vector3 moment = Cross(solid.A, way.Direction);
    // b and c are the shares of B and C, still multiplied by `facing`, so they are compared with
    // it and not divided. With facing 16 and both at 4, the hit lies a quarter of the way along
    // each edge from A.
    const float distance = -Dot(solid.A, normal) / facing, b = -Dot(ac, moment), c = Dot(ab, moment);
    const float seam = facing * 1e-5f;  // nothing falls through between two faces
    if (distance < 0 || distance > way.Length || b < -seam || c < -seam || b + c > facing + seam) return {};
    return Touch{distance, normal.Normalized(), way.Direction * distance};
}

}  // namespace engine::solids
