// A raft of 300 pieces.

#include "game/actions/body/Movement.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/preview/INewBuildPreview.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"
#include "tests/support/Village.h"

#include <algorithm>

namespace {

constexpr auto Key = building::NewBuildKey::Raft_Island;

// The village is a local of the constructor and gets the game's own INewBuild to build with. Half
// a second passes after it, so a benchmark's loop doesn't begin in the very frame of the building.
struct LargeRaft : AfterStory {
    LargeRaft() {
        Seconds(1);
        Village village(Get<building::INewBuild>());
        Seconds(0.5);
    }
};

void BuildingPreviewOfAWall(benchmark::State& state) {
    LargeRaft raft;
    auto& preview = raft.Get<building::INewBuildPreview>();
    // View, piece and look are set before the loop, and half a second lets them settle. The loop
    // then calls Tick alone, without the rest of a frame.
    preview.SetView(Key);
    preview.Show("WoodenWall", false);
    raft.Get<actions::Movement>().Pitch(-40, 1000);
    raft.Seconds(0.5);
    for (auto _ : state) preview.Tick();
    // Tells in the results whether the preview ended on a permitted place.
    state.counters["right"] = preview.IsPreviewRight();
}
BENCHMARK(BuildingPreviewOfAWall)->Unit(benchmark::kMillisecond);

// What a player pays who carries pieces: once for each that he looks at.
void BuildingWhetherAPieceMayGo(benchmark::State& state) {
    LargeRaft raft;
    auto& build = raft.Get<building::INewBuild>();
    const auto pieces = build.GetAllBuildings(Key);
    std::size_t next = 0;
    int free = 0;
    // Goes around the list, so with 300 pieces the 301st call asks about the first again. "next"
    // is also the number of calls: 150 yeses in 600 give 25 %. The list must not be empty, for the
    // remainder.
    for (auto _ : state) free += build.IsCanReplace(pieces[next++ % pieces.size()].Value->InstanceId, Key);
    state.counters["free %"] = 100.0 * free / static_cast<double>(next);
}
BENCHMARK(BuildingWhetherAPieceMayGo)->Unit(benchmark::kMillisecond);

void BuildingAFrameOfTheGame(benchmark::State& state) {  // without the picture
    LargeRaft raft;
    for (auto _ : state) raft.Frames(1);
}
BENCHMARK(BuildingAFrameOfTheGame)->Unit(benchmark::kMillisecond);

void BuildingTheWholeRaftAtTheStart(benchmark::State& state) {
    LargeRaft raft;
    auto& build = raft.Get<building::INewBuild>();
    for (auto _ : state) {
        build.BuildAllAtStart(Key);
        // Counting, removing and the frame after it are left out of the time. The count has to
        // come before the removal.
        state.PauseTiming();
        state.counters["objects"] = static_cast<double>(
            std::ranges::count_if(build.GetAllBuildings(Key, true), [](auto& each) { return each.Object != nullptr; }));
        for (const building::NewBuildValue& piece : build.GetAll(Key)) build.Remove(piece.InstanceId, Key);
        raft.Frames(1);
        state.ResumeTiming();
    }
}
// A fixed number, because the untimed clearing would make a run chosen by measured time much
// longer.
BENCHMARK(BuildingTheWholeRaftAtTheStart)->Unit(benchmark::kMillisecond)->Iterations(5);

}  // namespace
