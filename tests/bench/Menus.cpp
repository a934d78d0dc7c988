// What the menus around the game cost: settings, what comes in, a photo, and a new game.

#include "game/app/startup/Loading.h"
#include "game/menus/console/ConsoleManager.h"
#include "game/menus/newgame/NewGameManager.h"
#include "game/menus/photo/CameraManager.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Memory.h"
#include "tests/support/Story.h"

using namespace engine;

namespace menus {
// The declaration is enough, as the class is used here only as a template argument.
class SurvivalPauseManager;
}

namespace {

struct Raft : AfterStory {
    Raft() { Wait(); }
    void Wait() {
        // Loading is asked for anew at each check, so no reference is kept from before a new game.
        Until([&] { return !Get<app::Loading>().Object().Active(); });
    }
    void BeginAnew() {
        Get<menus::NewGameManager>().OnNewGame();
        // First the flag has to fall, then Wait sees the loading through. Waiting for Loading
        // alone could end at once, before it has begun.
        Until([] { return !menus::NewGameManager::IsChosen; });
        Wait();
    }
};

}  // namespace

static void MenusSettingsOpen(benchmark::State& state) {
    Raft game;
    for (auto _ : state) {
        game.Get<ui::WindowsController>().Window<menus::SurvivalPauseManager>().Fire();
        // Only the opening is timed. The window is closed again in the pause, with a moment before
        // and after, so every turn opens it from the same state.
        state.PauseTiming();
        game.Seconds(0.1);
        game.Get<ui::OnBack>().Fire();
        game.Seconds(0.1);
        state.ResumeTiming();
    }
}
static void MenusConsoleAtRest(benchmark::State& state) {
    Raft game;
    auto& console = game.Get<menus::ConsoleManager>();
    // While the console is paused, a turn costs no more than the question.
    for (auto _ : state)
        if (!console.IsPaused()) console.Step();
}
static void MenusPhoto(benchmark::State& state) {  // the file is written beside the game
    Raft game;
    auto& camera = game.Get<menus::CameraManager>();
    camera.Show(true);
    game.Frames(3);
    camera.GetPhoto();  // the player has seen it all before he takes one
    for (auto _ : state) benchmark::DoNotOptimize(camera.GetPhoto());
}
static void MenusFromYesToTheRaft(benchmark::State& state) {
    Raft game;
    // The whole way is in the time, both waits included.
    for (auto _ : state) game.BeginAnew();
}
static void MenusMegabytesMoreAfterTenGamesThanAfterTwo(benchmark::State& state) {
    Raft game;
    for (auto _ : state) {
        game.BeginAnew(), game.BeginAnew();
        // Taken after two games, so that what is loaded once and kept doesn't count as growth.
        // Eight more make ten, and the counter is the difference, which can be negative if memory
        // was given back.
        const double two = engine::Megabytes();
        for (int i = 0; i < 8; ++i) game.BeginAnew();
        state.counters["MB"] = engine::Megabytes() - two;
    }
}
// The slow ones have fixed numbers of turns, since the library would otherwise repeat them until
// it had measured long enough.
BENCHMARK(MenusSettingsOpen)->Iterations(20)->Unit(benchmark::kMillisecond);
BENCHMARK(MenusConsoleAtRest)->Unit(benchmark::kMicrosecond);
BENCHMARK(MenusPhoto)->Iterations(5)->Unit(benchmark::kMillisecond);
BENCHMARK(MenusFromYesToTheRaft)->Iterations(3)->Unit(benchmark::kMillisecond);
BENCHMARK(MenusMegabytesMoreAfterTenGamesThanAfterTwo)->Iterations(1)->Unit(benchmark::kMillisecond);
