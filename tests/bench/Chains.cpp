/*
 * Measures what two hundred chains of ten steps cost when they are made, while they wait for a
 * frame, and when a statistics key is fired. One function makes the rows, and another wraps them
 * as a table of JSON that a game takes as its content. The making is measured on the rows
 * directly, the other two through a game that was started with that table.
 */
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/engine/ChainFabric.h"
#include "game/chains/engine/ChainStartSystem.h"
#include "game/chains/engine/ChainsState.h"
#include "game/chains/rows/ChainsData.h"
#include "tests/bench/Guarded.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Play.h"

namespace chains {
namespace {

std::vector<ChainValue> TwoHundred() {
    std::vector<ChainValue> rows(200);
    // The number makes each Uid and trigger its own: row 7 is "Chain7" and waits for
    // "begin.Chain7". The benchmarks below fire none of these triggers.
    for (std::size_t i = 0; i < rows.size(); ++i) {
        rows[i].Uid = "Chain" + std::to_string(i);
        rows[i].Start.Trigger = "begin." + rows[i].Uid;
        for (int step = 0; step < 10; ++step)
            rows[i].Steps.push_back(
                {.Uid = std::to_string(step),
                 .Type = EStep::ScreenHint,
                 .Parameters = {"anchor: Near", "loc: Chain.Wake.3", "condition: craft.item.Rope"}});
    }
    return rows;
}

engine::OwnTables Told(std::vector<ChainValue> rows) {
    ChainsData table;
    table.Chains = std::move(rows);
    return engine::OwnTables({{"ChainsData", engine::ToJson(table)}});
}

void MakeTwoHundredChains(benchmark::State& state) {
    engine::Play game({.Scene = "Game"});
    const auto& fabric = game.Get<ChainFabric>();
    const std::vector<ChainValue> rows = TwoHundred();
    for (auto _ : state)
        for (const ChainValue& row : rows) benchmark::DoNotOptimize(fabric.CreateChain(0, row));
}
BENCHMARK(MakeTwoHundredChains)->Unit(benchmark::kMillisecond);

void TwoHundredChainsWaitAFrame(benchmark::State& state) {
    // Declared before the game, so it outlives the game that was given it.
    const engine::OwnTables story = Told(TwoHundred());
    engine::Play game({.Scene = "Game", .Content = story});
    auto& system = game.Get<ChainStartSystem>();
    for (auto _ : state) system.Tick();
}
BENCHMARK(TwoHundredChainsWaitAFrame)->Unit(benchmark::kMicrosecond);

// Against the same key without chains: the difference is theirs.
void AKeyOfTheStatistics(benchmark::State& state) {
    // Without chains the table is replaced too, by an empty one, so the two runs differ in the
    // rows alone. The key fired below is no chain's trigger.
    const engine::OwnTables story = Told(state.range(0) ? TwoHundred() : std::vector<ChainValue>());
    engine::Play game({.Scene = "Game", .Content = story});
    auto& happened = game.Get<app::StatisticsHappened>();
    for (auto _ : state) happened.Fire("item.add.Log", 1);
}
BENCHMARK(AKeyOfTheStatistics)->ArgName("chains")->Arg(0)->Arg(1)->Unit(benchmark::kMicrosecond);

}  // namespace
}  // namespace chains
