// A raft of 300 pieces.

#include "game/actions/body/Movement.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/preview/INewBuildPreview.h"
#include "tests/support/Story.h"

#include <benchmark/benchmark.h>

#include <algorithm>

namespace {

constexpr auto Key = building::NewBuildKey::Raft_Island;

struct LargeRaft : AfterStory {
    LargeRaft() {
        Seconds(1);
        auto& build = Get<building::INewBuild>();
        for (int x = 0; x < 15; ++x)
            for (int z = 0; z < 10; ++z) {
                const engine::Vector3 at{static_cast<float>(2 * x - 14), 0, static_cast<float>(-2 * z - 8)};
                build.Build({.Uid = "WoodenFoundation", .Position = at}, Key);
                if (z % 2) build.Build({.Uid = "WoodenWall", .Position = at + engine::Vector3{0, 0, 1}}, Key);
            }
        while (build.GetAll(Key).size() < 300)
            build.Build({.Uid = "Stool", .Position = {static_cast<float>(build.GetAll(Key).size() % 30) - 14, 0, -9}},
                        Key);
    }
};

void BuildingPreviewOfAWall(benchmark::State& state) {
    LargeRaft raft;
    auto& preview = raft.Get<building::INewBuildPreview>();
    preview.SetView(Key);
    preview.Show("WoodenWall", false);
    raft.Get<actions::Movement>().Pitch(-40, 1000);
    raft.Seconds(0.5);
    for (auto _ : state) preview.Tick();
    state.counters["right"] = preview.IsPreviewRight();
}
BENCHMARK(BuildingPreviewOfAWall)->Unit(benchmark::kMillisecond);

void BuildingTheWholeRaftAtTheStart(benchmark::State& state) {
    LargeRaft raft;
    auto& build = raft.Get<building::INewBuild>();
    for (auto _ : state) {
        build.BuildAllAtStart(Key);
        state.PauseTiming();
        state.counters["objects"] = static_cast<double>(
            std::ranges::count_if(build.GetAllBuildings(Key, true), [](auto& each) { return each.Object != nullptr; }));
        for (const building::NewBuildValue& piece : build.GetAll(Key)) build.Remove(piece.InstanceId, Key);
        raft.Frames(1);
        state.ResumeTiming();
    }
}
BENCHMARK(BuildingTheWholeRaftAtTheStart)->Unit(benchmark::kMillisecond)->Iterations(5);

}  // namespace
