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
#include "game/world/places/MapLocationManager.h"
#include "tests/support/Story.h"

#include <benchmark/benchmark.h>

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

}  // namespace
