// What a frame pays for its snapshot, with a long game's raft: 150 storages, 600 values and 600 counters.

#include "game/app/statistics/StatisticsSignals.h"
#include "game/items/storage/ContainersFactory.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Play.h"

#include <thread>

using namespace engine;

namespace {

struct LongGame : Play {
    LongGame() : Play({.Scene = "Game"}) {
        Frames(2);
        auto& storages = Get<items::ContainersFactory>();
        for (int i = 0; i < 150; ++i) {
            const std::string station = "static.building.Chest" + std::to_string(i);
            const auto cells = storages.Cell({.Uid = "Input" + station, .Size = 10});
            for (int cell = 0; cell < 7; ++cell) cells.Put(cell, cell ? "WoodenPlank" : "BigAxe", 1, 90);
            for (const char* entry : {"Fuel.", "Started.", "Level.", "Queue."})
                storages.Entry(entry + station, {entry + station, 638'400'000'000'000'000 + i}),
                    Get<app::StatisticsAdd>().Fire(entry + station, i);
        }
        Store().Save();
        Frames(2);
    }
    KeyValueStore& Store() { return GetOutside().GetStore(); }
};

template <class F>
void EndOfFrame(benchmark::State& state, F change) {
    LongGame game;
    for (auto _ : state) {
        state.PauseTiming();
        std::this_thread::sleep_for(std::chrono::milliseconds(5));  // the rest of the frame: the writer is done
        state.ResumeTiming();
        change(game);
        game.Store().EndFrame();
    }
}

}  // namespace

static void SnapshotOfAQuietFrame(benchmark::State& state) {
    EndOfFrame(state, [](LongGame&) {});
}
static void SnapshotWithACounter(benchmark::State& state) {
    EndOfFrame(state, [](LongGame& game) { game.Get<app::StatisticsInc>().Fire("enemy.hits"); });
}
static void SnapshotWithAWornAxe(benchmark::State& state) {
    EndOfFrame(state, [](LongGame& game) {
        --game.Get<items::ContainersFactory>().GetSavedContainer("Inputstatic.building.Chest70")->Cells()[0].Durability;
        game.Store().Save();
    });
}
static void SnapshotWithAllStorages(benchmark::State& state) {
    EndOfFrame(state, [](LongGame& game) {
        for (items::IStorage* each : game.Get<items::ContainersFactory>().GetAllSavedContainers())
            ++each->Cells()[1].Quantity;
        game.Store().Save();
    });
}
BENCHMARK(SnapshotOfAQuietFrame)->Iterations(300)->Unit(benchmark::kMicrosecond);
BENCHMARK(SnapshotWithACounter)->Iterations(300)->Unit(benchmark::kMicrosecond);
BENCHMARK(SnapshotWithAWornAxe)->Iterations(300)->Unit(benchmark::kMicrosecond);
BENCHMARK(SnapshotWithAllStorages)->Iterations(300)->Unit(benchmark::kMicrosecond);
