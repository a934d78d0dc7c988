/*
 * Keeps which circles overlap, and tells components as they enter and leave. Circles join and
 * leave the world as they are switched on and off; FixedStep compares the overlaps of now with the
 * kept pairs, and tells of the ended ones before the new. A pair is put into or taken out of
 * _pairs before its listeners are called, because a listener may switch off circles and so come
 * back into Leave in the middle of a step.
 */
#include "engine/physics/Flat.h"

#include "engine/container/Container.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Guard.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"

#include <algorithm>
#include <map>
#include <vector>

namespace engine {

class FlatWorld final : public System {
public:
    using System::System;

    void Join(FlatCircle& circle);
    void Leave(FlatCircle& circle);
    void FixedStep() override;

private:
    struct Pair {
        FlatCircle *One, *Other;  // the one that joined first leads
        bool Has(const FlatCircle& circle) const { return One == &circle || Other == &circle; }
        // Made of the joining numbers, not of addresses, so pairs are told of in the order in
        // which their circles joined.
        std::pair<unsigned, unsigned> Key() const { return {One->_joined, Other->_joined}; }
    };
    using Pairs = std::map<std::pair<unsigned, unsigned>, Pair>;
    Pairs Overlaps() const;
    void Tell(const Pair& pair, bool enters);

    std::vector<FlatCircle*> _circles;
    Pairs _pairs;
    unsigned _joined = 0;
};

void FlatWorld::Join(FlatCircle& circle) {
    // With a new number, a circle switched off and on again during a step no longer fits the key
    // of a pair found before.
    circle._joined = ++_joined;
    _circles.push_back(&circle);
}

void FlatWorld::Leave(FlatCircle& circle) {
    std::erase(_circles, &circle);
    // Gathered and erased first, told afterwards: a listener may make another circle leave, which
    // changes _pairs too.
    Pairs ended;
    for (auto& [key, pair] : _pairs)
        if (pair.Has(circle)) ended[key] = pair;
    for (auto& [key, pair] : ended) _pairs.erase(key);
    for (auto& [key, pair] : ended) Tell(pair, false);
}

FlatWorld::Pairs FlatWorld::Overlaps() const {
    struct Place {
        FlatCircle* Of;
        const FlatBody* Body;
        Vector2 Middle;
        float Radius;
    };
    std::vector<Place> places;
    places.reserve(_circles.size());
    for (FlatCircle* circle : _circles)
        places.push_back({circle, circle->Object().GetAbove<FlatBody>(), circle->Middle(), circle->WorldRadius()});

    Pairs pairs;
    for (const Place& one : places) {
        if (!one.Body) continue;
        for (const Place& other : places) {
            const float reach = one.Radius + other.Radius;
            // The same body also rules out a circle with itself. Touching isn't overlapping: two
            // radii of 0.5 at a distance of 1 don't meet. Two circles with different bodies are
            // found twice, under one key.
            if (one.Body == other.Body || (one.Middle - other.Middle).SqrLength() >= reach * reach) continue;
            const bool first = one.Of->_joined < other.Of->_joined;
            const Pair pair = first ? Pair{one.Of, other.Of} : Pair{other.Of, one.Of};
            pairs[pair.Key()] = pair;
        }
    }
    return pairs;
}

// What a listener hides meanwhile has left by itself, and is told of no more.
void FlatWorld::FixedStep() {
    // Both are copies, so the loops hold while listeners change _pairs.
    const Pairs now = Overlaps(), before = _pairs;
    // If erase finds nothing, Leave has already told of this end.
    for (auto& [key, pair] : before)
        if (!now.contains(key) && _pairs.erase(key)) Tell(pair, false);
    for (auto& [key, pair] : now) {
        const auto on = [&](FlatCircle* circle) { return std::count(_circles.begin(), _circles.end(), circle) != 0; };
        // The list is asked before Key reads the circles, as a listener may have removed them
        // since the overlaps were found.
        if (before.contains(key) || !on(pair.One) || !on(pair.Other) || pair.Key() != key) continue;
        _pairs[key] = pair;
        Tell(pair, true);
    }
}

void FlatWorld::Tell(const Pair& pair, bool enters) {
    const auto key = pair.Key();
    const auto tell = [&](FlatCircle& self, FlatCircle& other) {
        const FlatBody* body = self.Object().GetAbove<FlatBody>();
        std::vector<IFlatTouch*> listeners = self.Object().GetAll<IFlatTouch>();
        if (body && &body->Object() != &self.Object())
            for (IFlatTouch* each : body->Object().GetAll<IFlatTouch>()) listeners.push_back(each);
        for (IFlatTouch* listener : listeners) {
            // An end is told to the last listener, as its pair is out of the map beforehand.
            if (enters && !_pairs.contains(key)) return;  // hidden by a listener, it has left already
            Guarded(dynamic_cast<Component&>(*listener), "OnFlat",
                    [&] { enters ? listener->OnFlatEnter(other) : listener->OnFlatLeave(other); });
        }
    };
    tell(*pair.One, *pair.Other);
    tell(*pair.Other, *pair.One);
}

void FlatCircle::OnEnable() { GetWorld().Get<FlatWorld>().Join(*this); }
void FlatCircle::OnDisable() { GetWorld().Get<FlatWorld>().Leave(*this); }

Vector2 FlatCircle::Middle() const { return GetTransform().PointToWorld({_center.x, _center.y, 0}).xy(); }

// The larger scale wins, so it stays a circle: radius 0.5 under a scale of (2, -3) becomes 1.5.
float FlatCircle::WorldRadius() const {
    const Vector3 scale = GetTransform().Scale();
    return _radius * std::max(std::abs(scale.x), std::abs(scale.y));
}

Vector2 FlatCircle::ClosestPoint(Vector2 point) const {
    const Vector2 middle = Middle(), away = point - middle;
    const float length = away.Length(), radius = WorldRadius();
    return length <= radius ? point : middle + away * (radius / length);
}

void FlatCircle::Describe(Fields& fields) {
    fields.Field("Center", _center);
    fields.Field("Radius", _radius);
}

// Clamps the point to the axis, then goes out by the radius. With size (4, 2) around zero the
// radius is 1 and the axis runs from -1 to 1 in x: for the local point (3, 0) the core is (1, 0)
// and the answer (2, 0).
Vector2 FlatCapsule::ClosestPoint(Vector2 point) const {
    const Vector2 local = GetTransform().PointToLocal({point.x, point.y, GetTransform().Position().z}).xy() - _center;
    const float radius = std::min(_size.x, _size.y) / 2;
    const Vector2 half{_size.x / 2 - radius, _size.y / 2 - radius};  // of the axis
    const Vector2 core{std::clamp(local.x, -half.x, half.x), std::clamp(local.y, -half.y, half.y)}, away = local - core;
    if (away.Length() <= radius) return point;
    const Vector2 on = _center + core + away.Normalized() * radius;
    return GetTransform().PointToWorld({on.x, on.y, 0}).xy();
}

void FlatCapsule::Describe(Fields& fields) {
    fields.Field("Center", _center);
    fields.Field("Size", _size);
}

void FlatBody::SetPosition(Vector2 position) {
    GetTransform().SetPosition({position.x, position.y, GetTransform().Position().z});
}

}  // namespace engine

SYSTEM(engine::FlatWorld)
COMPONENT(engine::FlatCircle)
COMPONENT(engine::FlatCapsule)
COMPONENT(engine::FlatBody)
