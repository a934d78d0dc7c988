/*
 * Answers questions about what lies where and drives the bodies at each fixed step. A query
 * becomes a Round or a Block with a Way; State::Each turns both into the frame of each space and
 * picks the colliders near the way, a Cast, Sweep or Overlap tests them, and HitOf turns the
 * result back into the world's frame. Nearest narrows the search with each better hit, while AllOf
 * collects, sorts and then cuts. Colliders that are about to be destroyed are left out, and ties
 * go by order of creation.
 */
#include "engine/physics/Physics.h"

#include "engine/container/Container.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/PhysicsState.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

using namespace solids;

bool Gone(const Component& component) {
    if (component.Dying()) return true;
    for (const SceneObject* object = &component.Object(); object; object = object->Parent())
        if (object->Dying()) return true;
    return false;
}

bool Earlier(const Component& a, const Component& b) {
    if (&a.Object() != &b.Object()) return a.Object().Id() < b.Object().Id();
    // Whichever of the two comes first in the object's list decides. A component isn't earlier
    // than itself, which std::sort demands of its comparison.
    for (const Component* each : a.Object().Components())
        if (each == &a || each == &b) return each == &a && &a != &b;
    return false;
}

SceneObject* Hit::Object() const { return Collider ? &Collider->Object() : nullptr; }
SceneObject* Hit::Body() const {
    if (!Collider) return nullptr;
    const engine::Body* body = Collider->Body();
    return body ? &body->Object() : Object();
}
bool Hit::OnTerrain() const { return dynamic_cast<const TerrainCollider*>(Collider.Get()); }

bool Physics::State::Counts(const Entry& entry, const Search& search) {
    return search.Mask.Has(entry.Of.Object().Layer()) && (search.Triggers || !entry.Of.Trigger());
}

Physics::Physics(World& world) : System(world), _state(std::make_unique<State>()) {}
Physics::~Physics() = default;

namespace {

constexpr float Endless = 1e5f;  // metres

// A ray travels through the same templates as a sweep, as a Round of radius 0, but is tested with
// Cast, which needs only its start.
struct AsRay {
    std::optional<Touch> operator()(const Round& probe, const Way& way, const Form& form) const {
        return Cast(probe.From, way, form);
    }
};
struct AsSweep {
    template <class Probe>
    std::optional<Touch> operator()(const Probe& probe, const Way& way, const Form& form) const {
        return solids::Sweep(probe, way, form);
    }
};

Way WayOf(Vector3 direction, const Search& search) {
    // The default length is infinite, and infinity times a direction's zero component would be NaN
    // in BeamOf, so the way is cut to a finite length.
    return {direction.Normalized(), std::clamp(search.Length, 0.f, Endless)};
}

// The touch is told in the space's frame: the point is turned and moved, the normal only turned,
// and the distance stays since a Pose has no scale.
Hit HitOf(const Entry& entry, const Touch& touch) {
    const Pose& at = entry.In->At;
    return {at.Out(touch.Point), at.Rotation * touch.Normal, touch.Distance, &entry.Of};
}

// Calls with the probe as the solid that it is.
template <class Call>
auto As(const Probe& probe, const Call& call) {
    // A radius above 0 makes a sphere, a Round whose two ends coincide; anything else is a box
    // that turns about the upright axis only.
    if (probe.Radius > 0) return call(Round{probe.Center, probe.Center, probe.Radius});
    const Quaternion turn = Quaternion::Euler(0, probe.Yaw, 0);
    return call(Block{probe.Center,
                      {turn * Vector3::Right(), Vector3::Up(), turn * Vector3::Forward()},
                      {std::abs(probe.Size.x) / 2, std::abs(probe.Size.y) / 2, std::abs(probe.Size.z) / 2}});
}

template <class Solid, class Meet>
Hit Nearest(Physics::State& state, const Solid& solid, const Way& way, const Search& search, const Meet& meet) {
    if (way.Direction == Vector3{}) return {};
    const Entry* nearest = nullptr;
    Touch first;
    float share = 1;
    state.Each(solid, way, search, share, [&](const Entry& entry, const Solid& here, const Way& there) {
        const auto touch = meet(here, there, entry.Form);
        // Skipping what holds the start lets a cast begin inside a collider and still find the
        // next one.
        if (!touch || touch->Inside || Gone(entry.Of)) return;
        if (nearest &&
            (touch->Distance > first.Distance || (touch->Distance == first.Distance && Earlier(nearest->Of, entry.Of))))
            return;
        nearest = &entry, first = *touch;
        // Each reads this share again as it goes on, so a hit at 4 of 10 metres leaves about 0.4
        // of the way to search. The Slack keeps colliders at an equal distance in view, for
        // Earlier to decide, and the lower bound avoids dividing by 0.
        share = std::min(1.f, (first.Distance + Slack) / std::max(way.Length, Slack));
    });
    return nearest ? HitOf(*nearest, first) : Hit{};
}

template <class Solid, class Meet>
std::vector<Hit> AllOf(Physics::State& state, const Solid& solid, const Way& way, const Search& search,
                       const Meet& meet) {
    std::vector<Hit> hits;
    if (way.Direction == Vector3{}) return hits;
    // Stays 1, because a hit doesn't make those behind it needless.
    float share = 1;
    state.Each(solid, way, search, share, [&](const Entry& entry, const Solid& here, const Way& there) {
        auto touch = meet(here, there, entry.Form);
        if (!touch || Gone(entry.Of)) return;
        // A touch that began inside carries no point or normal of its own. The normal is set
        // against the way, in the space's frame, since HitOf turns it afterwards.
        if (touch->Inside) touch->Point = Closest(entry.Form, here.Center()), touch->Normal = -there.Direction;
        hits.push_back(HitOf(entry, *touch));
    });
    std::sort(hits.begin(), hits.end(), [](const Hit& a, const Hit& b) {
        return a.Distance != b.Distance ? a.Distance < b.Distance : Earlier(*a.Collider, *b.Collider);
    });
    // Cut only after sorting, so that the nearest remain.
    if (hits.size() > search.Limit) hits.resize(search.Limit);
    return hits;
}

}  // namespace

Hit Physics::Ray(const engine::Ray& ray, const Search& search) const {
    return Nearest(*_state, Round{ray.Origin, ray.Origin, 0}, WayOf(ray.Direction, search), search, AsRay());
}

Hit Physics::Line(Vector3 from, Vector3 to, Search search) const {
    // Replaces whatever length the caller gave, so nothing beyond `to` is hit. Where both points
    // coincide the direction is 0 and there is no hit.
    search.Length = Distance(from, to);
    return Ray({from, to - from}, search);
}

Hit Physics::Sweep(const Probe& probe, Vector3 direction, const Search& search) const {
    return As(probe,
              [&](const auto& solid) { return Nearest(*_state, solid, WayOf(direction, search), search, AsSweep()); });
}

std::vector<Hit> Physics::RayAll(const engine::Ray& ray, const Search& search) const {
    return AllOf(*_state, Round{ray.Origin, ray.Origin, 0}, WayOf(ray.Direction, search), search, AsRay());
}

std::vector<Hit> Physics::SweepAll(const Probe& probe, Vector3 direction, const Search& search) const {
    return As(probe,
              [&](const auto& solid) { return AllOf(*_state, solid, WayOf(direction, search), search, AsSweep()); });
}

std::vector<Collider*> Physics::AllAround(Vector3 point, Layers mask) const {
    return Overlap(Probe::Sphere(point, 0.01f), {.Mask = mask});
}
std::vector<Collider*> Physics::Overlap(const Probe& probe, const Search& search) const {
    return As(probe, [&](const auto& solid) {
        std::vector<Collider*> found;
        float share = 1;
        // An empty Way: the probe stays where it is and only its own bounds are searched.
        _state->Each(solid, {}, search, share, [&](const Entry& entry, const auto& here, const Way&) {
            if (solids::Overlap(here, entry.Form) && !Gone(entry.Of)) found.push_back(&entry.Of);
        });
        // An overlap has no distance to sort by, so the order is that of creation, and the limit
        // cuts from its end.
        std::sort(found.begin(), found.end(), [](Collider* a, Collider* b) { return Earlier(*a, *b); });
        if (found.size() > search.Limit) found.resize(search.Limit);
        return found;
    });
}

void Physics::BeginFrame() { _state->Encounters.BeginFrame(); }

void Physics::FixedStep() {
    // Bodies move first, so that the encounters are looked for where this step has left them.
    _state->Dynamics.Step(Clock::Step);
    _state->Encounters.Step();
}

void Physics::Layout() { _state->Dynamics.Carry(); }

}  // namespace engine

SYSTEM(engine::Physics)
COMPONENT(engine::Contacts)
