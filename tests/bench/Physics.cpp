// The raft must cost nothing to fly: 1,500 colliders move as one.

#include "engine/physics/Physics.h"
#include "engine/navigation/PathAgent.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "tests/bench/Guarded.h"
#include "tests/support/TestWorld.h"

using namespace engine;

namespace {

// One root with three boxes to each piece, flying over 3,000 spheres that stay where they are. The
// world is declared first, because the physics and the root are references into it.
struct Raft {
    TestWorld world;
    Physics& physics = world->Get<Physics>();
    SceneObject& root = world->Make("Raft");
    int frame = 0;

    explicit Raft(int pieces = 500) {
        for (int i = 0; i < pieces; ++i) {
            SceneObject& piece = root.AddChild("Piece");
            // 25 pieces in a row, ten rows to a floor, floors 3 apart. Piece 260 lies at x 20, y
            // 3, z 0: the eleventh of the first row on the second floor.
            piece.GetTransform().SetLocalPosition({i % 25 * 2.f, i / 250 * 3.f, i / 25 % 10 * 2.f});
            for (int k = 0; k < 3; ++k) {
                // The first box is a flat plate of 2 by 2, the other two are narrow strips 0.5 and
                // 1 above it.
                BoxCollider& box = piece.Add<BoxCollider>();
                box.SetCenter({0, k * 0.5f, 0});
                box.SetSize({k ? 0.2f : 2, 0.2f, 2});
            }
        }
        // 60 in a row and 50 rows, 5 apart, at height -20.
        for (int i = 0; i < 3000; ++i) {  // a place below it
            SceneObject& rock = world->Make("Rock");
            rock.GetTransform().SetPosition({i % 60 * 5.f, -20, i / 60 * 5.f});
            rock.Add<SphereCollider>();
        }
        // Five moves before any timing, so that the first handling of all these colliders isn't
        // measured.
        for (int i = 0; i < 5; ++i) Fly();
    }
    void Fly() {
        ++frame;
        root.GetTransform().SetPlace({frame * 0.03f, 40, frame * 0.01f}, Quaternion::Euler(0, frame * 0.1f, 0));
        // The answer is dropped. The short ray makes the physics answer a question after every
        // move, so whatever it must bring up to date for that falls into the measured time.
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
            // The eyes are given in the raft's space and go along with it, from x 1 to 41.5 and z
            // 2 to 15.5. Each asks five questions, so a pass has fifty.
            const Vector3 eye = at.PointToWorld({i * 4.5f + 1, 1.7f, i * 1.5f + 2});
            hits += bool(raft.physics.Ray({eye, {i * 0.3f, -0.2f, 1}}, {.Length = 200}));
            hits += bool(raft.physics.Ray({eye, {0, -1, 0}}, {.Length = 20}));
            hits += raft.physics.SweepAll(Probe::Sphere(eye, 0.3f), {0, -1, 0}, {.Length = 4}).size();
            hits += bool(raft.physics.Sweep(Probe::Box(eye, {0.5f, 0.5f, 0.5f}, 30), {1, 0, 0}, {.Length = 30}));
            hits += raft.physics.Overlap(Probe::Sphere(eye, 2)).size();
        }
    }
    // Hits of one pass. A change in this number means that the queries find something else, and
    // then the times can't be compared.
    state.counters["hits"] = static_cast<double>(hits) / state.iterations();
}
BENCHMARK(FiftyQueries)->Unit(benchmark::kMicrosecond);

// 30 enemies with ten colliders each walk among 300 rocks on hilly ground, and 40 loose crates lie about.
void AFullPlaceSteps(benchmark::State& state) {
    TestWorld world;
    SceneObject& ground = world->Make("Ground");
    TerrainRecipe recipe;
    recipe.Size = 200;
    recipe.Layers = {{}};
    Terrain& terrain = ground.Add<Terrain>();
    terrain.SetRecipe(recipe);
    ground.Add<TerrainCollider>();
    // Puts a thing at a height over the ground at its own x and z, so the terrain must have its
    // recipe before the first call.
    const auto put = [&](const char* name, float x, float z, float over) -> SceneObject& {
        SceneObject& made = world->Make(name);
        made.GetTransform().SetPosition({x, terrain.HeightAt({x, 0, z}) + over, z});
        return made;
    };
    for (int i = 0; i < 300; ++i) put("Rock", i % 20 * 9.f - 90, i / 20 * 12.f - 90, 0).Add<SphereCollider>();
    for (int i = 0; i < 40; ++i) {
        // The crates start 1 above the ground and have bodies, so they fall first.
        SceneObject& crate = put("Crate", i * 4.f - 80, 5, 1);
        crate.Add<BoxCollider>();
        crate.Add<Body>();
    }
    // Pointers to the 300 bones, which belong to the world and live as long as it does.
    std::vector<Transform*> bones;
    for (int i = 0; i < 30; ++i) {
        SceneObject& enemy = put("Enemy", i * 6.f - 85, i * 3.f - 40, 0);
        enemy.Add<PathAgent>().Destination = {60, 0, 60};
        for (int b = 0; b < 10; ++b) {
            SceneObject& bone = enemy.AddChild("Bone");
            bone.GetTransform().SetLocalPosition({0, b * 0.2f, 0});
            bone.Add<CapsuleCollider>().SetRadius(0.1f);
            bones.push_back(&bone.GetTransform());
        }
    }
    // Comes after all rocks and crates are placed and before the first step in which the enemies
    // walk.
    world->Get<WalkGraph>().Finish();
    // 200 steps untimed, in which the crates can come down and the enemies get going.
    for (int i = 0; i < 200; ++i) world.Frame(Clock::Step);
    for (auto _ : state) {
        // Stands in for an animation: every bone is turned in each step, so 300 colliders move
        // besides the walking.
        for (Transform* bone : bones) bone->Turn({0, 1, 0});
        world.Frame(Clock::Step);
    }
}
BENCHMARK(AFullPlaceSteps)->Unit(benchmark::kMicrosecond);

}  // namespace
