// What the window that players open most costs, with all that can be carried in it.

#include "game/app/startup/Loading.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

#include <chrono>

using namespace engine;

namespace {

struct Loaded : AfterStory {
    Loaded() {
        Until([&] { return !Get<app::Loading>().Object().Active(); });
        FillBackpack();
        Seconds(1);
    }
    void Open() { Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW"); }
};

}  // namespace

static void FrameOnTheRaft(benchmark::State& state) {
    Loaded game;
    for (auto _ : state) game.Frames(1);
}
static void FrameWithAFullBackpackOpen(benchmark::State& state) {
    Loaded game;
    game.Open();
    game.Seconds(1);
    for (auto _ : state) game.Frames(1);
}
static void SlowestFrameWhileAFullBackpackOpens(benchmark::State& state) {
    Loaded game;
    for (auto _ : state) {
        double slowest = 0;
        for (int frame = 0; frame < 20; ++frame) {
            const auto start = std::chrono::steady_clock::now();
            if (!frame) game.Open();
            game.Frames(1);
            slowest =
                std::max(slowest, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        }
        state.SetIterationTime(slowest);
        game.Get<ui::OnBack>().Fire();
        game.Seconds(0.5);
    }
}
static void TenThingsIntoAFullInventory(benchmark::State& state) {
    Loaded game;
    for (auto _ : state) {
        items::AddItemData data{.NoMessageOnScreen = true};
        for (const char* uid : {"Log", "Fiber", "Stone", "Clay", "Rag", "Scrap", "Bone", "Herb", "Salt", "Resin"})
            data.Items.Put(uid, 1);
        game.Get<app::AddItemGroup>().Fire(data);
    }
}

BENCHMARK(FrameOnTheRaft)->Unit(benchmark::kMicrosecond);
BENCHMARK(FrameWithAFullBackpackOpen)->Unit(benchmark::kMicrosecond);
BENCHMARK(SlowestFrameWhileAFullBackpackOpens)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);
BENCHMARK(TenThingsIntoAFullInventory)->Unit(benchmark::kMicrosecond);
