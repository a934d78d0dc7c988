// Down through a gate and up again: how long it takes, and what stays behind.

#include "engine/render/Graphics.h"
#include "game/world/recall/RecallManager.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <fstream>
#include <vector>

namespace {

double Megabytes() {
    std::ifstream file("/proc/self/statm");
    double all = 0, held = 0;
    file >> all >> held;
    return held * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
}
void Trip(AfterStory& game, const char* place) {
    game.GoDown(place);
    game.Seconds(0.2);
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(0.2);
}

void PlaceComes(benchmark::State& state, const char* place) {
    AfterStory game;
    game.Seconds(1);
    for (auto _ : state) {
        const auto start = std::chrono::steady_clock::now();
        game.GoDown(place);
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        Trip(game, "Loc_Start");
    }
}
BENCHMARK_CAPTURE(PlaceComes, yard, "Loc_Base")->UseManualTime()->Iterations(2)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(PlaceComes, forest, "Loc_RT1_trees")->UseManualTime()->Iterations(2)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(PlaceComes, largest, "Loc_Quest3")->UseManualTime()->Iterations(2)->Unit(benchmark::kMillisecond);

// What the process holds more after twenty trips than after the first four. The least of four counts: after some the
// driver still has pictures to free, which it does while others are drawn.
void PlacesTwentyTrips(benchmark::State& state) {
    AfterStory game;
    game.Seconds(1);
    for (auto _ : state) {
        std::vector<double> held;
        for (int i = 0; i < 20; ++i) {
            Trip(game, i % 2 ? "Loc_Start" : "Loc_Resources");
            for (int frame = 0; frame < 4; ++frame) game.Frames(1), game.Get<engine::Graphics>().Draw();
            held.push_back(Megabytes());
        }
        state.counters["more MB"] =
            *std::min_element(held.end() - 4, held.end()) - *std::min_element(held.begin(), held.begin() + 4);
    }
}
BENCHMARK(PlacesTwentyTrips)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
