// A save of a megabyte may cost the game's thread next to nothing: the writer works beside the frames.

#include "engine/storage/KeyValueStore.h"
#include "tests/support/TestFolder.h"

#include <benchmark/benchmark.h>

#include <thread>

using namespace engine;

static void SaveOfAMegabyte(benchmark::State& state) {
    TestFolder folder;
    KeyValueStore store(folder.Path("store"));
    int turn = 0;
    for (auto _ : state) {
        state.PauseTiming();
        std::string save(1'000'000, static_cast<char>('a' + ++turn % 26));
        state.ResumeTiming();
        store.Set("save", std::move(save));
        store.Save();
        store.EndFrame();
        state.PauseTiming();
        std::this_thread::sleep_for(std::chrono::milliseconds(16));  // the rest of the frame
        state.ResumeTiming();
    }
}
BENCHMARK(SaveOfAMegabyte)->Iterations(50)->Unit(benchmark::kMicrosecond);

static void SaveAtEveryHit(benchmark::State& state) {
    TestFolder folder;
    KeyValueStore store(folder.Path("store"));
    int hit = 0;
    for (auto _ : state) {
        store.Set("hits", std::to_string(++hit));
        store.Save();
    }
}
BENCHMARK(SaveAtEveryHit);
