// Thirty queues at work, all asked for what their signs show: that happens once a second, and a frame may cost 0.2 ms.

#include "game/stations/model/StationInstance.h"
#include "game/stations/model/Stations.h"
#include "game/stations/sequence/ISequenceStationManager.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "tests/support/Play.h"

#include <benchmark/benchmark.h>

#include <list>

using namespace stations;

static void ThirtyQueuesAtWork(benchmark::State& state) {
    engine::Play game{{.Scene = "Game"}};
    const Station& model = *game.Get<Stations>().Find("Campfire");
    std::list<app::LongEntry> entries;
    std::list<app::StringEntry> texts;
    std::list<StationInstance> all;
    auto& queue = game.Get<ISequenceStationManager>();
    for (int i = 0; i < 30; ++i) {
        StationInstance& station = all.emplace_back("Fire." + std::to_string(i), model);
        for (const auto& entry : model.Entries) station.Data.push_back(&entries.emplace_back(entry));
        for (const auto& entry : model.StringEntries) station.StringData.push_back(&texts.emplace_back(entry));
        station.Manufacture.emplace();
        queue.Init(station);
        game.Get<app::StationRecipeSelect>().Fire(model.Recipes.front());
        queue.StartCookRecipe(), queue.StartCookRecipe();
    }
    for (auto _ : state)
        for (StationInstance& station : all) {
            const SequenceVisit visit(queue, station);
            benchmark::DoNotOptimize(queue.CheckEndCooking());
            benchmark::DoNotOptimize(queue.GetOrdinaryCells());
        }
}
BENCHMARK(ThirtyQueuesAtWork)->Unit(benchmark::kMicrosecond);
