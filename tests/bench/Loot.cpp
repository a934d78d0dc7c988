// A place with all that can be gathered and found there.

#include "engine/scene/SceneObject.h"
#include "engine/time/Clock.h"
#include "game/app/save/Snapshot.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/IStorage.h"
#include "game/loot/drops/IDropGenerator.h"
#include "game/loot/nodes/MapLocationResourcesManager.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "tests/support/Story.h"

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>

namespace {

struct Place : AfterStory {
    Place() {
        Seconds(1.5);
        GoDown();
        Until([] { return world::MapLocationManager::IsFullyLoaded && !world::MapLocationManager::IsLoading; });
        Seconds(1);
    }
};

void LootSetsUpAPlace(benchmark::State& state) {
    Place place;
    engine::SceneObject& root = place.At("OnFoot");
    for (auto _ : state) {
        place.Get<loot::MapLocationResourcesManager>().CreateResources("Loc_Start", root);
        place.Get<loot::IDropGenerator>().Generate(root, "Loc_Start");
    }
    state.counters["nodes"] = static_cast<double>(root.GetAllBelow<loot::ResComponentMarker>().size());
}
BENCHMARK(LootSetsUpAPlace)->Unit(benchmark::kMillisecond);

void LootBlowWithItsSave(benchmark::State& state) {
    Place place;
    auto& node = *place.GetWorld().Find<loot::ResComponentMarker>();
    for (auto _ : state) {
        node.BlowCount = 3;
        place.Get<items::PlayerBackpacksManager>().GetBackpackStorage().Clear(true);
        place.Get<loot::AbstractResHit>().Fire(node, 1);
        place.Get<app::Snapshot>().Fire();
    }
}
BENCHMARK(LootBlowWithItsSave)->Unit(benchmark::kMillisecond);

void LootMarkersAndPoolsInAStep(benchmark::State& state) {
    Place place;
    for (auto _ : state) place.GetWorld().FixedStep();
}
BENCHMARK(LootMarkersAndPoolsInAStep)->Unit(benchmark::kMillisecond);

// The longest of the frames in which it comes.
void LootMapOpens(benchmark::State& state) {
    Place place;
    for (auto _ : state) {
        place.Finger().Tap(place.At("MinimapPanel/Touch"));
        double longest = 0;
        for (int i = 0; i < 40; ++i) {
            const auto start = std::chrono::steady_clock::now();
            place.Frames(1);
            longest =
                std::max(longest, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        }
        state.SetIterationTime(longest);
        place.Get<ui::OnBack>().Fire();
        place.Seconds(1);
    }
}
BENCHMARK(LootMapOpens)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace
