// The raft must cost nothing to fly: 1,500 colliders move as one.

#include "engine/physics/Physics.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <benchmark/benchmark.h>

using namespace engine;

namespace {

struct Raft {
    TestWorld world;
    Physics& physics = world->Get<Physics>();
    SceneObject& root = world->Make("Raft");
    int frame = 0;

    explicit Raft(int pieces = 500) {
        for (int i = 0; i < pieces; ++i) {
            SceneObject& piece = root.AddChild("Piece");
            piece.GetTransform().SetLocalPosition({i % 25 * 2.f, i / 250 * 3.f, i / 25 % 10 * 2.f});
            for (int k = 0; k < 3; ++k) {
                BoxCollider& box = piece.Add<BoxCollider>();
                box.SetCenter({0, k * 0.5f, 0});
                box.SetSize({k ? 0.2f : 2, 0.2f, 2});
            }
        }
        for (int i = 0; i < 3000; ++i) {  // a place below it
            SceneObject& rock = world->Make("Rock");
            rock.GetTransform().SetPosition({i % 60 * 5.f, -20, i / 60 * 5.f});
            rock.Add<SphereCollider>();
        }
        for (int i = 0; i < 5; ++i) Fly();
    }
    void Fly() {
        ++frame;
        root.GetTransform().SetPlace({frame * 0.03f, 40, frame * 0.01f}, Quaternion::Euler(0, frame * 0.1f, 0));
        physics.Ray({{}, Vector3::Up()}, {.Length = 0.1f});
    }
};

void RaftFlies(benchmark::State& state) {
    Raft raft(static_cast<int>(state.range(0)));
    for (auto _ : state) raft.Fly();
}
BENCHMARK(RaftFlies)->Arg(50)->Arg(500)->Unit(benchmark::kMicrosecond);  // ten times the pieces, the same time

void FiftyQueries(benchmark::State& state) {
    Raft raft;
    const Transform& at = raft.root.GetTransform();
    std::size_t hits = 0;
    for (auto _ : state) {
        raft.Fly();
        for (int i = 0; i < 10; ++i) {
            const Vector3 eye = at.PointToWorld({i * 4.5f + 1, 1.7f, i * 1.5f + 2});
            hits += bool(raft.physics.Ray({eye, {i * 0.3f, -0.2f, 1}}, {.Length = 200}));
            hits += bool(raft.physics.Ray({eye, {0, -1, 0}}, {.Length = 20}));
            hits += raft.physics.SweepAll(Probe::Sphere(eye, 0.3f), {0, -1, 0}, {.Length = 4}).size();
            hits += bool(raft.physics.Sweep(Probe::Box(eye, {0.5f, 0.5f, 0.5f}, 30), {1, 0, 0}, {.Length = 30}));
            hits += raft.physics.Overlap(Probe::Sphere(eye, 2)).size();
        }
    }
    state.counters["hits"] = static_cast<double>(hits) / state.iterations();
}
BENCHMARK(FiftyQueries)->Unit(benchmark::kMicrosecond);

}  // namespace
