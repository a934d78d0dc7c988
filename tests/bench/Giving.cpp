// What it costs to give ten things at once to a player who carries all he can, with everybody who listens.

#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/wearing/EquipmentSlots.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Play.h"

static void GiveTenThings(benchmark::State& state) {
    engine::Play game({.Scene = "Game"});
    game.Frames(2);
    auto& player = game.Get<items::PlayerBackpacksManager>();
    // Comes before the filling, so that the cells it brings are filled as well.
    game.Get<items::EquipmentSlots>().DistributionItemOnBelt({.Uid = "BigBackpack", .Quantity = 1}, "");
    const char* things[]{"Log", "Fiber", "Stone", "Clay", "Rag", "Scrap", "Bone", "Herb", "Salt", "Quartz"};
    const items::StackContainer& inventory = player.GetInventoryWithBags();
    // "next" moves on at empty cells alone, so the ten things take turns in them and what he
    // already has stays.
    for (int next = 0; items::Cell & cell : inventory.Cells())
        if (cell.IsEmpty()) inventory.Put(things[next++ % 10], 20);
    for (auto _ : state) {
        // One of each is taken and two are given, so every round asks for more room than was just
        // made. Neither the taking nor the making of the data is timed.
        state.PauseTiming();
        for (const char* thing : things) inventory.Remove(thing, 1);
        items::AddItemData data;
        for (const char* thing : things) data.Items.Put(thing, 2);
        state.ResumeTiming();
        game.Get<app::AddItemGroup>().Fire(data);
    }
}
BENCHMARK(GiveTenThings)->Iterations(200)->Unit(benchmark::kMicrosecond);
