// The yard with all that can be mended: set up in 20 ms, its places, stations and markers at 0.1 ms a frame and never
// above 1, the tower's window open in 20 ms. A whole frame there has 4 ms for its logic.

#include "engine/render/Graphics.h"
#include "engine/scene/Transform.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingMarkersManager.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

namespace {

struct Yard : AfterStory {
    Yard() {
        Seconds(1.5);
        auto& saver = Get<worldmap::BaseBuildingsSaver>();
        for (const auto& [uid, level] : saver.GetAllBuildingLevels())
            if (!level) saver.IncLevel(uid);
        GoDown("Loc_Base");
        Seconds(1);
    }
};

void HomeIsSetUp(benchmark::State& state) {
    Yard yard;
    engine::SceneObject& root = yard.At("OnFoot");
    for (auto _ : state) {
        yard.Get<worldmap::BaseBuildingEnterPlacesManager>().InitPlaces(root);
        yard.Get<worldmap::IBaseBuildingsManager>().Init(root, worldmap::BaseBuildingsData::LOCATION);
        yard.Get<worldmap::BaseBuildingMarkersManager>().CreateMarkers(root);
    }
}
BENCHMARK(HomeIsSetUp)->Unit(benchmark::kMillisecond);

// One frame a second does this; the others nothing.
void HomeLooksAtItsStations(benchmark::State& state) {
    Yard yard;
    for (auto _ : state)
        for (const char* each : {"Workbench1", "Warehouse1", "Grill", "Farm", "Loom", "Smelter"})
            yard.Get<worldmap::NeedRefreshEnterPlace>().Fire(each, false);
}
BENCHMARK(HomeLooksAtItsStations)->Unit(benchmark::kMillisecond);

void HomeOpensTheTower(benchmark::State& state) {
    Yard yard;
    for (auto _ : state) {
        yard.Get<worldmap::IBaseBuildingsManager>().OpenBuilding("Watchtower", {});
        state.PauseTiming();
        yard.Frames(3);
        yard.Get<ui::OnBack>().Fire();
        yard.Frames(3);
        state.ResumeTiming();
    }
}
BENCHMARK(HomeOpensTheTower)->Unit(benchmark::kMillisecond);

void HomeFrame(benchmark::State& state) {
    Yard yard;
    auto& graphics = yard.GetWorld().Get<engine::Graphics>();
    graphics.SetQuality(2);
    for (auto _ : state) {
        yard.Frames(1);
        if (state.range(0)) graphics.Draw();
    }
    state.counters["draws"] = graphics.LastFrame().Draws;
    state.counters["triangles"] = graphics.LastFrame().Triangles;
}
BENCHMARK(HomeFrame)->ArgName("drawn")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
