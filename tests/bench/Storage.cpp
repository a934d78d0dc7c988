// A save of a megabyte may cost the game's thread next to nothing: the writer works beside the frames.

#include "engine/storage/KeyValueStore.h"
#include "tests/bench/Guarded.h"
#include "tests/support/TestFolder.h"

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

// Frames that save a little while a copy of 20 MB is made; "longest" is what the worst of them waits.
static void FramesBesideTheCopy(benchmark::State& state) {
    using Time = std::chrono::steady_clock;
    std::chrono::duration<double, std::milli> longest{};
    for (auto _ : state) {
        TestFolder folder;
        KeyValueStore store(folder.Path("store"));
        for (int i = 0; i < 100; ++i) store.Set("text" + std::to_string(i), std::string(200'000, 'x'));
        store.WriteAll();
        store.KeepCopy();
        for (int frame = 0; frame < 60; ++frame) {
            store.Set("hits", std::to_string(frame));
            store.Save();
            const auto start = Time::now();
            store.EndFrame();
            longest = std::max<decltype(longest)>(longest, Time::now() - start);
            std::this_thread::sleep_for(std::chrono::milliseconds(16));
        }
    }
    state.counters["longest, ms"] = longest.count();
}
BENCHMARK(FramesBesideTheCopy)->Iterations(3)->Unit(benchmark::kMillisecond);
