#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Lists.h"
#include "engine/scene/Transform.h"
#include "tests/support/Desert.h"

#include <benchmark/benchmark.h>

#include <ctime>

using namespace engine;

namespace {

double CpuMilliseconds(clockid_t clock) {
    timespec time{};
    clock_gettime(clock, &time);
    return static_cast<double>(time.tv_sec) * 1e3 + static_cast<double>(time.tv_nsec) / 1e6;
}

// A whole frame as the player sees it, the raft turning; items per second are frames.
void DesertFrame(benchmark::State& state) {
    Desert desert;
    Graphics& graphics = desert.world->Get<Graphics>();
    graphics.SetQuality(static_cast<int>(state.range(0)));
    auto frame = [&] {
        if (state.range(1)) desert.raft->GetTransform().Turn({0, 0.2f, 0});
        desert.world.Frame();
        graphics.Draw();
    };
    for (int i = 0; i < 3; ++i) frame();
    glFinish();
    const double thread = CpuMilliseconds(CLOCK_THREAD_CPUTIME_ID), all = CpuMilliseconds(CLOCK_PROCESS_CPUTIME_ID);
    for (auto _ : state) frame();
    glFinish();
    // On a busy machine these two tell more than the time: a frame takes the longer of the thread's and an eighth of
    // the rest.
    const double own = CpuMilliseconds(CLOCK_THREAD_CPUTIME_ID) - thread;
    const double rest = CpuMilliseconds(CLOCK_PROCESS_CPUTIME_ID) - all - own;
    state.counters["thread_ms"] = own / static_cast<double>(state.iterations());
    state.counters["eighth_ms"] = rest / 8 / static_cast<double>(state.iterations());
    const Graphics::Counts& counts = graphics.LastFrame();
    state.counters["draws"] = counts.Draws;
    state.counters["triangles"] = counts.Triangles;
    state.SetItemsProcessed(state.iterations());
}
BENCHMARK(DesertFrame)
    ->ArgsProduct({{0, 2, 3, 4}, {0, 1}})
    ->ArgNames({"quality", "turning"})
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();

}  // namespace
