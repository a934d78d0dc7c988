#include "engine/physics/Walker.h"

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"

#include <algorithm>

namespace engine::solids {

namespace {

constexpr float Least = 1e-6f;    // metres: shorter ways are over
constexpr float Pressed = 1e-4f;  // deeper in a solid, a character is moved out
constexpr float Carries = 0.05f;  // the upward part of a normal from below
constexpr float Holds = 0.6f;     // the same, of an edge that one doesn't slip from

bool HangsBelow(const SceneObject& object, const SceneObject& top) {
    for (const SceneObject* each = &object; each; each = each->Parent())
        if (each == &top) return true;
    return false;
}

}  // namespace

Walker::Walker(Physics::State& state, const Entry& character, Vector3 up, float reach) : _up(up) {
    const Space& space = *character.In;
    const Round* capsule = std::get_if<Round>(&character.Form);
    if (!capsule) return;  // scaled away
    const Vector3 origin = capsule->Center();
    _body = Moved(*capsule, -origin);

    const SceneObject& own = character.Of.Object();
    Block near;
    near.Middle = origin;
    near.Half = Around(_body).Size * 0.5f + Vector3::One() * reach;
    float share = 1;
    state.Each(Out(near, space.At), {}, {.Mask = Layers::MetBy(own.Layer()), .Triggers = false}, share,
               [&](Entry& other, const Block& there, const Way&) {
                   if (HangsBelow(other.Of.Object(), own) || Gone(other.Of)) return;
                   const Body* body = state.Spaces.OwnersOf(other).Body;
                   std::vector<Solid>& solids = body && !body->Kinematic() ? _loose : _solids;
                   const std::size_t first = solids.size();
                   Gather(other.Form, Around(there), solids);
                   for (std::size_t i = first; i < solids.size(); ++i)
                       std::visit(
                           [&](auto& solid) {
                               if (other.In != character.In) solid = solids::In(Out(solid, other.In->At), space.At);
                               solid = Moved(solid, -origin);
                           },
                           solids[i]);
               });
}

namespace {

// What a foot feels there: at the edge of a step that is its top, although the round body leans on the edge.
Vector3 GroundOf(const Round&, const Touch& touch, Vector3) { return touch.Normal; }
Vector3 GroundOf(const Face& face, const Touch&, Vector3) { return face.Normal(); }
Vector3 GroundOf(const Block& block, const Touch& touch, Vector3 up) {
    Vector3 ground = touch.Normal;
    for (int axis = 0; axis < 3; ++axis) {
        const Vector3 side = Dot(block.Axes[axis], up) < 0 ? -block.Axes[axis] : block.Axes[axis];
        const bool there = Dot(touch.Point - block.Middle, side) > (&block.Half.x)[axis] - Slack;
        if (there && Dot(side, up) > Dot(ground, up)) ground = side;
    }
    return ground;
}

}  // namespace

std::optional<Walker::Met> Walker::Ahead(Vector3 by, bool flat) const {
    const Round body = Moved(_body, _by);
    const Way way{by.Normalized(), by.Length()};
    std::optional<Met> first;
    for (const std::vector<Solid>* solids : {&_solids, &_loose})
        for (const Solid& solid : *solids)
            std::visit(
                [&](const auto& still) {
                    const auto touch = Sweep(body, way, still);
                    if (!touch || touch->Inside || (first && touch->Distance >= first->Distance)) return;
                    const bool carries = Dot(touch->Normal, _up) > Carries;  // a wall's edge, grazed, doesn't
                    const Vector3 ground = carries ? GroundOf(still, *touch, _up) : touch->Normal;
                    if (flat && !Flat(ground)) return;
                    first = Met{touch->Distance, touch->Normal, ground, touch->Point};
                },
                solid);
    return first;
}

// Out of the deepest one first, but through no other: a raft that lands on him presses nobody into the ground. What it
// is wholly behind, like ground above its head, doesn't hold it.
void Walker::Free() {
    std::vector<const Solid*> kept;  // it can't get out of these
    for (int i = 0; i < 8; ++i) {
        const Round body = Moved(_body, _by);
        Gap deepest{-Pressed, {}, {}};
        const Solid* in = nullptr;
        for (const Solid& solid : _solids) {
            const Face* face = std::get_if<Face>(&solid);
            if (face && Dot(face->Normal(), body.Center() - face->A) < 0) continue;
            if (std::count(kept.begin(), kept.end(), &solid)) continue;
            const Gap gap = std::visit([&](const auto& still) { return Between(body, still); }, solid);
            if (gap.Distance < deepest.Distance) deepest = gap, in = &solid;
        }
        if (!in) return;
        const float lift =
            Dot(deepest.Normal, _up);  // a floor lifts it straight up, or it would creep along a tilting one
        const Vector3 out =
            Flat(deepest.Normal) ? _up * (deepest.Distance / -lift) : deepest.Normal * -deepest.Distance;
        const Vector3 was = _by;
        Slide(out, true);
        if (Distance(was, _by) < Pressed) kept.push_back(in);
        _below |= Dot(deepest.Normal, _up) > Carries;
    }
}

// Goes on along what it meets. Unless it falls, what is too steep is a wall: it neither lifts nor, but where it climbs,
// presses down.
void Walker::Slide(Vector3 by, bool falls) {
    const Vector3 wanted = by;
    Vector3 last;
    for (int i = 0; i < 6 && by.Length() > Least; ++i) {
        const auto met = Ahead(by);
        if (!met) {
            _by += by;
            return;
        }
        const Vector3 done = by.Normalized() * met->Distance;
        _by += done;
        by -= done;
        _below |= Dot(met->Normal, _up) > Carries;

        Vector3 normal = met->Normal;
        const bool hangsOver = Dot(normal, _up) < 0 && Dot(by, _up) > 0;  // as a wall it would meet him again at once
        if (!falls && !Flat(normal) && !hangsOver) {
            const Vector3 level = (normal - _up * Dot(normal, _up)).Normalized();
            if (level != Vector3{}) normal = level;
        }
        by -= normal * Dot(by, normal);
        if (Dot(by, last) < 0) {  // in a corner: along its crease
            const Vector3 crease = Cross(last, normal).Normalized();
            by = crease * Dot(by, crease);
        }
        if (Dot(by, wanted) <= 0) return;
        last = normal;
    }
}

// Up, ahead and down again: taken only when it leads farther, onto something to stand on that is no higher than a step.
void Walker::Climb(Vector3 ahead, float step) {
    const Vector3 start = _by, direction = ahead.Normalized();
    Slide(ahead, false);
    const Vector3 plain = _by;
    const float got = Dot(plain - start, direction);
    if (got > ahead.Length() - Pressed) return;

    _by = start;
    const auto ceiling = Ahead(_up * step);
    const float up = ceiling ? ceiling->Distance : step;
    _by += _up * up;
    Slide(ahead, false);
    const auto floor = Ahead(_up * -up);
    const float feet = Dot(start + _body.From, _up) - _body.Radius;
    if (floor && Flat(floor->Ground) && Dot(floor->Point, _up) < feet + step + Slack &&
        Dot(_by - start, direction) > got + Pressed)
        _by -= _up * floor->Distance;
    else
        _by = plain;
}

// Down by `fall`, or by up to `step` to keep to a floor. Who `slips` is held by no edge that he only leans on. Who pushes
// against a flank beside his floor rests there, or he would climb it and slip back in turns.
void Walker::Sink(float fall, float step, bool slips) {
    const auto under = Ahead(_up * -std::max(fall, step));
    const bool flat = under && Flat(under->Ground), rests = under && !flat && !slips && Stands();
    _below |= flat || rests;
    if (flat && (!slips || Dot(under->Normal, _up) > Holds))
        _by -= _up * under->Distance;
    else if (fall > Least && !rests)
        Slide(_up * -fall, true);
}

void Walker::Walk(Vector3 by, float step, float slopeLimit) {
    _flat = std::cos(slopeLimit * ToRadians) - 1e-4f;
    const float rise = Dot(by, _up);
    const Vector3 ahead = by - _up * rise;
    const bool stands = rise <= 0 && Stands();

    if (rise > 0) Slide(_up * rise, false);
    if (stands)
        Climb(ahead, step);
    else
        Slide(ahead, false);
    const float push = ahead.Length() * (stands ? 4 : 1);  // on a floor, a slow walk is one, too
    if (rise <= 0) Sink(-rise, stands ? step : 0, push < -rise);
}

// Past what it only leans on.
void Walker::Settle(float step) {
    const Vector3 start = _by;
    Sink(step, 0, true);
    _below = Stands();
    if (!_below) _by = start;
}

void Walker::Grow(float feet) {
    if (const auto floor = Ahead(_up * -feet)) _by += _up * (feet - floor->Distance);
}

}  // namespace engine::solids
