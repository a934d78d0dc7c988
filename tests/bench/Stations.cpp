// Thirty queues at work, all asked for what their signs show: that happens once a second. With twenty extractors beside
// them a frame may cost 0.2 ms.

#include "game/stations/model/Stations.h"
#include "engine/core/Find.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/stations/extractors/ExtractorInstance.h"
#include "game/stations/extractors/ExtractorManager.h"
#include "game/stations/extractors/UiExtractorComponent.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/sequence/ISequenceStationManager.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Play.h"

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
        station.Manufacture = std::make_unique<Manufacture>();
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

static void TwentyExtractorsAtWork(benchmark::State& state) {
    engine::Play game{{.Scene = "Game"}};
    const auto quarry = game.GetWorld().Get<engine::Resources>().Get<engine::Template>("ConstructionZarrow/Quarry.0");
    auto& extractors = game.Get<ExtractorManager>();
    for (int i = 0; i < 20; ++i) {
        auto& piece = engine::Instantiate(game.GetProgram().GetSceneContainer(), quarry->Object());
        extractors.InitializeExtractor(*piece.Get<UiExtractorComponent>(), {.Unique = std::to_string(i)});
    }
    for (ExtractorInstance* each : extractors.GetAll())
        for (ExtractorProductValue& product : each->Products()) product.Producing = true;
    for (auto _ : state) extractors.Tick();
}
BENCHMARK(TwentyExtractorsAtWork)->Unit(benchmark::kMicrosecond);

// A window with forty recipes may take 20 ms of a frame.
static void FortyRecipesAreShown(benchmark::State& state) {
    engine::Play game{{.Scene = "Game"}};
    game.Frames(5);
    Station& model = *engine::FindBy(game.Get<Stations>().List, &Station::Uid, "Sawmill");  // in place: others stand
    model.Recipes.assign(40, model.Recipes.front());
    for (int i = 0; i < 40; ++i) model.Recipes[i].Uid = std::to_string(i), model.Recipes[i].Level = i / 8 + 1;
    auto& stations = game.Get<StationManager>();
    stations.InitializeStationInBuilding("forty", "Sawmill");
    for (auto _ : state) {
        stations.Open("Sawmill");
        state.PauseTiming();
        game.Frames(3);
        game.Get<ui::OnBack>().Fire();
        game.Frames(3);
        state.ResumeTiming();
    }
}
BENCHMARK(FortyRecipesAreShown)->Unit(benchmark::kMillisecond);
