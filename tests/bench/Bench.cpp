#include "engine/core/Heap.h"
#include "engine/render/Graphics.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Memory.h"
#include "tests/support/Play.h"

#include <cstdio>
#include <filesystem>
#include <string_view>

namespace {

constexpr const char* OnlyTheFirstView = "--first-view";

// Prints how many megabytes the program holds.
int ShowFirstView() {
    engine::Play game({.Scene = "Game"});
    for (int i = 0; i < 120; ++i) game.Frames(1), game.Get<engine::Graphics>().Draw();
    std::printf("%.0f\n", engine::Megabytes());
    return 0;
}

// In a process of its own, so that no other benchmark counts.
void MemoryInTheFirstView(benchmark::State& state) {
    const std::string self = std::filesystem::read_symlink("/proc/self/exe").string();
    for (auto _ : state) {
        long megabytes = 0;
        FILE* child = popen((self + " " + OnlyTheFirstView + " | tail -n 1").c_str(), "r");
        if (!child || std::fscanf(child, "%ld", &megabytes) != 1) state.SkipWithError("it didn't start");
        if (child) pclose(child);
        state.counters["MB"] = static_cast<double>(megabytes);
    }
}
BENCHMARK(MemoryInTheFirstView)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace

int main(int count, char** arguments) {
    if (count > 1 && std::string_view(arguments[1]) == OnlyTheFirstView) return ShowFirstView();
    engine::SetUpHeap();  // as the game does, also for those that measure without it
    benchmark::Initialize(&count, arguments);
    benchmark::RunSpecifiedBenchmarks();
    benchmark::Shutdown();
}
