// The craft window with all recipes: it may take 20 ms to open, also the first time, and 0.5 ms to mark what the player
// could study whenever he gets or loses something. How it scrolls stands in Render.cpp.

#include "game/craft/window/CraftMainWindowManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

using namespace craft;

namespace {

void Open(AfterStory& game) {
    game.Get<ui::WindowsController>().Window<CraftMainWindowManager, CraftOpenValue>().Fire({});
}

}  // namespace

static void TheCraftWindowOpensFirst(benchmark::State& state) {
    AfterStory game;
    game.WaitForRaft();
    for (auto _ : state) Open(game), game.Frames(1);
}
BENCHMARK(TheCraftWindowOpensFirst)->Unit(benchmark::kMillisecond)->Iterations(1)->Repetitions(3);

static void TheCraftWindowOpensAgain(benchmark::State& state) {
    AfterStory game;
    game.WaitForRaft();
    for (auto _ : state) {
        Open(game);
        state.PauseTiming();
        game.Frames(3);
        game.Get<ui::OnBack>().Fire();
        game.Frames(3);
        state.ResumeTiming();
    }
}
BENCHMARK(TheCraftWindowOpensAgain)->Unit(benchmark::kMillisecond);

static void AllCraftMarksAfterAThingCame(benchmark::State& state) {
    AfterStory game;
    game.WaitForRaft();
    auto& refresh = game.Get<app::ItemsRefresh>();
    for (auto _ : state) refresh.Fire();
}
BENCHMARK(AllCraftMarksAfterAThingCame)->Unit(benchmark::kMicrosecond);
