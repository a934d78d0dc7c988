// A place with all that can be gathered and found there.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/time/Clock.h"
#include "game/app/save/Snapshot.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/IStorage.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/drops/IDropGenerator.h"
#include "game/loot/nodes/MapLocationResourcesManager.h"
#include "game/loot/nodes/MapLocationResourcesSaver.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/loot/nodes/ResHitSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/places/GlobalMapLocationsData.h"
#include "game/world/places/MapLocationManager.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

#include <algorithm>
#include <chrono>

namespace {

// 300 nodes and 40 containers, and as many are saved of each of 11 places.
struct Place : AfterStory {
    // Set only once the place is loaded; Add and Fill both search below it.
    engine::Ref<engine::SceneObject> Root;
    Place() {
        Seconds(1.5);
        GoDown();
        // Loading goes on over several frames, so both flags are awaited before the scene's
        // objects are looked for.
        Until([] { return world::MapLocationManager::IsFullyLoaded && !world::MapLocationManager::IsLoading; });
        Root = &At("OnFoot");
        // Nodes and containers are brought up to number first, so that CreateResources finds them
        // all.
        Add<loot::ResComponentMarker>("Nodes/Rubble", 300);
        Add<loot::DropContainerComponent>("Drops/Crate1", 40);
        Get<loot::MapLocationResourcesManager>().CreateResources("Loc_Start", *Root);
        for (const world::LocationModel& each : Get<world::GlobalMapLocationsData>().Locations()) {
            // The count is compared before it is raised, so 11 places pass and the twelfth ends
            // the loop.
            if (_saved++ == 11) break;
            // The nodes of this one place are saved under the name of each location in turn: with
            // 300 nodes that is 3,300 records, and Fill does the same for the containers.
            for (auto* node : Root->GetAllBelow<loot::ResComponentMarker>())
                Get<loot::MapLocationResourcesSaver>().SaveChanges(each.Uid, *node, 2);
            Fill(each.Uid);
        }
        Seconds(1);
    }
    void Fill(const std::string& location) {
        for (auto* each : Root->GetAllBelow<loot::DropContainerComponent>())
            Get<loot::IDropGenerator>().Generate(*each, location);
    }

private:
    // Tops up to "count": what the scene already has is counted, and copies are made only for the
    // rest. If there are enough, none is added. Number 45 would stand at x = 15 and z = 66.75.
    template <class T>
    void Add(const char* path, int count) {
        const auto original = GetWorld().Get<engine::Resources>().Get<engine::Template>(path);
        const auto there = static_cast<int>(Root->GetAllBelow<T>().size());
        for (int i = there; i < count; ++i)
            engine::Instantiate(
                GetProgram().GetSceneContainer(), original->Object(),
                {.Parent = Root.Get(), .Position = engine::Vector3{float(i % 20) * 3, 0, 60 + float(i) * 0.15f}});
    }
    // Though declared last, it is 0 before the constructor's body runs and counts there.
    int _saved = 0;
};

void LootSetsUpAPlace(benchmark::State& state) {
    Place place;
    for (auto _ : state) {
        // The same objects are set up again in each turn; none are added in between by this loop.
        place.Get<loot::MapLocationResourcesManager>().CreateResources("Loc_Start", *place.Root);
        place.Fill("Loc_Start");
    }
    // The true numbers, since a scene that has more than 300 or 40 of its own keeps them.
    state.counters["nodes"] = static_cast<double>(place.Root->GetAllBelow<loot::ResComponentMarker>().size());
    state.counters["containers"] = static_cast<double>(place.Root->GetAllBelow<loot::DropContainerComponent>().size());
}
BENCHMARK(LootSetsUpAPlace)->Unit(benchmark::kMillisecond);

void LootBlowWithItsSave(benchmark::State& state) {
    Place place;
    auto& node = *place.GetWorld().Find<loot::ResComponentMarker>();
    int blows = 0;
    for (auto _ : state) {
        // The remainder is taken before the sum, so the count goes 3, 2, 3, 2.
        node.BlowCount = 2 + ++blows % 2;  // what is saved changes each time
        // Emptied before each blow, so that loot of earlier turns can't fill it and change what a
        // blow does. This is within the measured time.
        place.Get<items::PlayerBackpacksManager>().GetBackpackStorage().Clear(true);
        // The blow comes before the snapshot, so that each save has a change to take in.
        place.Get<loot::AbstractResHit>().Fire(node, 1);
        place.Get<app::Snapshot>().Fire();
    }
}
BENCHMARK(LootBlowWithItsSave)->Unit(benchmark::kMillisecond);

void LootMarkersAndPoolsInAStep(benchmark::State& state) {
    Place place;
    // Only the fixed step is run, without the rest of a frame.
    for (auto _ : state) place.GetWorld().FixedStep();
}
BENCHMARK(LootMarkersAndPoolsInAStep)->Unit(benchmark::kMillisecond);

// The longest of the frames in which it comes.
void LootMapOpens(benchmark::State& state) {
    Place place;
    for (auto _ : state) {
        place.Finger().Tap(place.At("MinimapPanel/Touch"));
        // Of the 40 frames after the tap only the slowest counts, as a mean would hide a single
        // long one. Frames of 5, 60 and 5 ms give 60.
        double longest = 0;
        for (int i = 0; i < 40; ++i) {
            const auto start = std::chrono::steady_clock::now();
            place.Frames(1);
            longest =
                std::max(longest, std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        }
        // With UseManualTime the library takes this number alone, in seconds, so the tap, the
        // closing and the second of rest after it are not measured.
        state.SetIterationTime(longest);
        place.Get<ui::OnBack>().Fire();
        place.Seconds(1);
    }
}
BENCHMARK(LootMapOpens)->UseManualTime()->Iterations(5)->Unit(benchmark::kMillisecond);

}  // namespace
