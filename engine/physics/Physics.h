#pragma once
// What lies where, right now: rays, sweeps and overlaps see all that was moved, made, shown or hidden before them in
// the same frame. Shapes are exactly as large as they say, and shapes that merely touch do not overlap.
//
//     if (const Hit hit = physics.Ray({eye, forward}, {.Length = 4, .Mask = {"Item", "Station"}})) Take(hit.Object());

#include "engine/physics/Layers.h"
#include "engine/scene/World.h"

#include <cstddef>
#include <limits>
#include <memory>
#include <vector>

namespace engine {

class Collider;

struct Hit {
    Vector3 Point, Normal;
    float Distance = 0;  // that the ray or shape travelled
    Ref<engine::Collider> Collider;

    explicit operator bool() const { return bool(Collider); }
    SceneObject* Object() const;  // the collider's own
    SceneObject* Body() const;    // that of the nearest Body upwards, else Object
    bool OnTerrain() const;
};

struct Search {
    float Length = std::numeric_limits<float>::infinity();
    Layers Mask = Layers::Default();
    bool Triggers = true;
    std::size_t Limit = std::numeric_limits<std::size_t>::max();  // keeps the nearest
};

// What sweeps and overlaps ask with.
struct Probe {
    static Probe Sphere(Vector3 center, float radius) { return {center, {}, radius, 0}; }
    static Probe Box(Vector3 center, Vector3 size, float yaw = 0) { return {center, size, 0, yaw}; }

    Vector3 Center, Size;
    float Radius = 0, Yaw = 0;
};

class Physics final : public System {
public:
    explicit Physics(World& world);
    ~Physics();

    // The nearest hit, none if there is none. What contains or overlaps the start is skipped: casts may begin inside
    // the player. A direction of length 0 hits nothing.
    Hit Ray(const engine::Ray& ray, const Search& search = {}) const;
    Hit Line(Vector3 from, Vector3 to, Search search = {}) const;
    Hit Sweep(const Probe& probe, Vector3 direction, const Search& search = {}) const;

    // Every hit, nearest first, equal ones in order of creation. SweepAll begins with what overlaps the start: distance
    // 0, and as point the collider's closest one to the probe's centre.
    std::vector<Hit> RayAll(const engine::Ray& ray, const Search& search = {}) const;
    std::vector<Hit> SweepAll(const Probe& probe, Vector3 direction, const Search& search = {}) const;
    std::vector<Collider*> Overlap(const Probe& probe, const Search& search = {}) const;
    std::vector<Collider*> AllAround(Vector3 point, Layers mask) const;  // a ray from there doesn't meet them

    static constexpr float Gravity = 9.81f;

    void BeginFrame() override;
    void FixedStep() override;
    void Layout() override;

    struct State;  // for the engine's own bodies
    State& GetState() const { return *_state; }

private:
    std::unique_ptr<State> _state;
};

// What a component hears of the colliders on its own object and on those whose Body is on its object; a disabled
// component hears it too. One side must be under a Body or be a Character. Derive from it beside Component.
class ITouch {
public:
    virtual ~ITouch() = default;
    // When at least one side is a trigger: at the first step that finds the overlap, at each later one, and at the
    // first without it. No OnLeave when a side was switched off, hidden or destroyed.
    virtual void OnEnter(Collider& /*other*/) {}
    virtual void OnStay(Collider& /*other*/) {}
    virtual void OnLeave(Collider& /*other*/) {}
    // When neither is.
    virtual void OnTouch(Collider& /*other*/, Vector3 /*point*/) {}
    virtual void OnPart(Collider& /*other*/) {}
};

// The same for others: object.GetOrAdd<Contacts>().Entered.Listen(this, &Turret::Aim)
class Contacts final : public Component, public ITouch {
public:
    Signal<Collider&> Entered, Stayed, Left;
    Signal<Collider&, Vector3> Touched;
    Signal<Collider&> Parted;

private:
    void OnEnter(Collider& other) override { Entered.Fire(other); }
    void OnStay(Collider& other) override { Stayed.Fire(other); }
    void OnLeave(Collider& other) override { Left.Fire(other); }
    void OnTouch(Collider& other, Vector3 point) override { Touched.Fire(other, point); }
    void OnPart(Collider& other) override { Parted.Fire(other); }
};

}  // namespace engine
