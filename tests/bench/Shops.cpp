// The shop with 60 slots, and a mail with 200 messages. Allowed: 5 ms to make it, 30 to open it first, then 5; 0.3 ms a
// frame while it is open; 5 ms for another day's goods; 10 ms to open the mail.

#include "game/shop/bank/BankDoor.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/RubricsState.h"
#include "game/shop/rubrics/VerticalShopTimer.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/bench/Guarded.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <fstream>
#include <sstream>

namespace shop {
class AdvancedShopMailPanelManager;
}

namespace {

std::string LongCatalogue() {
    std::stringstream text;
    text << std::ifstream(engine::ContentOfProgram() + "/tables/VerticalShopData.json").rdbuf();
    std::string table = text.str();
    std::string more =
        R"(, { "Uid": "More", "ParentIfVirtual": "Resources", "LocalizationKey": "Shop.Rubric.Resources", "Slots": [)";
    for (int i = 0; i < 30; ++i) more += R"({ "RegularInAppUid": "FoodPack" }, )";
    return table.insert(table.rfind(']'), more + "] }");
}

struct Customer : engine::OwnTables, AfterStory {
    std::string Path() const { return *this; }
    Customer() : OwnTables({{"VerticalShopData", LongCatalogue()}}), AfterStory({.Scene = "Game", .Content = Path()}) {
        WaitForRaft();
        for (int i = 0; i < 200; ++i)
            Get<shop::MailManager>().PutMessage({.Item = i % 2 ? "Rope" : "Log", .Quantity = 1});
        Seconds(1);
    }
    void Open() { Get<shop::BankDoor>().Open("Daily"); }
    void Close() {
        Frames(3);
        Get<ui::OnBack>().Fire();
        Seconds(0.6);
    }
};

}  // namespace

static void TheShopIsMade(benchmark::State& state) {
    Customer game;
    for (auto _ : state) benchmark::DoNotOptimize(game.GetProgram().GetSceneContainer().Make<shop::RubricsState>());
}
BENCHMARK(TheShopIsMade)->Unit(benchmark::kMillisecond)->Iterations(20);

static void TheShopOpensFirst(benchmark::State& state) {
    Customer game;
    for (auto _ : state) game.Open();
}
BENCHMARK(TheShopOpensFirst)->Unit(benchmark::kMillisecond)->Iterations(1)->Repetitions(3);

static void TheShopOpensAgain(benchmark::State& state) {
    Customer game;
    for (auto _ : state) {
        game.Open();
        state.PauseTiming();
        game.Close();
        state.ResumeTiming();
    }
}
BENCHMARK(TheShopOpensAgain)->Unit(benchmark::kMillisecond)->Iterations(20);

static void AFrameWithTheShop(benchmark::State& state) {  // less that of the raft alone
    Customer game;
    if (state.range(0)) game.Open();
    game.Seconds(1);
    for (auto _ : state) game.Frames(1);
}
BENCHMARK(AFrameWithTheShop)->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond);

static void AnotherDaysGoodsInTheOpenShop(benchmark::State& state) {
    Customer game;
    game.Open();
    game.Seconds(1);
    for (auto _ : state) {
        game.Get<shop::RotaryShopUpdateTimer>().OnEnd.Fire();
        game.Get<shop::GlobalShopUpdateTimer>().OnEnd.Fire();
    }
}
BENCHMARK(AnotherDaysGoodsInTheOpenShop)->Unit(benchmark::kMillisecond);

static void AFullMailOpens(benchmark::State& state) {
    Customer game;
    for (auto _ : state) {
        game.Get<ui::WindowsController>().Window<shop::AdvancedShopMailPanelManager>().Fire();
        state.PauseTiming();
        game.Close();
        state.ResumeTiming();
    }
}
BENCHMARK(AFullMailOpens)->Unit(benchmark::kMillisecond)->Iterations(20);
