// Every enemy asks for every target whether it can be reached, each 5 to 14 frames.

#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "tests/bench/Guarded.h"
#include "tests/support/TestWorld.h"

using namespace engine;

static void ThirtyEnemiesAskForTenTargets(benchmark::State& state) {
    TestWorld world;
    SceneObject& ground = world->Make("Ground");
    TerrainRecipe recipe;
    recipe.Layers = {{}};
    ground.Add<Terrain>().SetRecipe(recipe);
    ground.Add<TerrainCollider>();
    for (int i = 0; i < 300; ++i) {
        SceneObject& rock = world->Make("Rock");
        // 20 columns, 18 apart, and 15 rows, 24 apart: i / 20 is a whole number before it is
        // multiplied. Rock 45 stands at x = -80 and z = -122.
        rock.GetTransform().SetPosition({i % 20 * 18.f - 170, 0, i / 20 * 24.f - 170});
        rock.Add<BoxCollider>().SetSize({3, 12, 4});
    }
    WalkGraph& graph = world->Get<WalkGraph>();
    // The graph is finished before the loop, so the time is that of the questions alone.
    graph.Finish();
    int frame = 0, reached = 0;
    for (auto _ : state) {
        ++frame;
        for (int enemy = 0; enemy < 30; ++enemy) {
            // The period is 5 to 14 frames, and the enemy's number shifts its turn. Enemy 7 has 12
            // and asks in frames 5, 17, 29.
            if ((frame + enemy) % (5 + enemy % 10)) continue;
            for (int target = 0; target < 10; ++target) {
                // Targets 0 to 6 stand from 0 to 120; 7, 8 and 9 share 240. All move by 0.05 a
                // frame and start over after 3,000 frames, so the questions keep changing.
                const float away = target < 7 ? target * 20 : 240;  // three of them fly 50 m off
                reached += graph.CanReach({enemy * 9.f - 130, 2, enemy * 7.f - 100},
                                          {away, 5, std::fmod(frame * 0.05f, 150.f)});
            }
        }
    }
    // The mean number of targets reached in a frame.
    state.counters["reached"] = static_cast<double>(reached) / state.iterations();
}
BENCHMARK(ThirtyEnemiesAskForTenTargets)->Unit(benchmark::kMicrosecond);
