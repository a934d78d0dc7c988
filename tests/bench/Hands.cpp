// What the hands cost in a frame, among 200 nodes and 20 creatures, with a full backpack; and a shot with its effects.

#include "engine/physics/Colliders.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Play.h"

using namespace engine;

namespace {

// Lays out the things, fills the backpack, puts the axe in the belt, and then lets a second pass
// so that the game has taken it all in before the measuring.
struct Wild : Play {
    Wild() : Play({.Scene = "Game"}) {
        Seconds(1);
        for (int i = 0; i < 220; ++i) {
            SceneObject& thing = GetWorld().Make("Thing");
            // Eleven rows of 20, with i / 20 divided as whole numbers. Thing 45 is in column 5 of
            // row 2, at x = -10 and z = 6. The last row, at z = 22, holds the 20 creatures.
            const auto x = static_cast<float>(i % 20), z = static_cast<float>(i / 20);
            thing.GetTransform().SetPosition(Vector3{x * 2 - 20, 1, z * 2 + 2});
            thing.Add<BoxCollider>();
            thing.SetLayer(i < 200 ? "ResOnIsland" : "Enemy");
            if (i < 200) thing.Add<loot::ResComponentMarker>().Tools = {"BigAxe"};
        }
        const auto& backpacks = Get<items::PlayerBackpacksManager>();
        const items::Item* rope = Get<items::Items>().Get("Rope");
        // Blocked cells stay as they are; each of the others gets rope.
        for (items::Cell& cell : backpacks.GetBackpackStorage().Cells())
            if (!cell.IsBlocked()) cell.Set(rope);
        // The same tool that every node names in its Tools.
        backpacks.GetBeltStorage().At(0).Set(Get<items::Items>().Get("BigAxe"));
        Seconds(1);
    }
};

void HandsInAFrame(benchmark::State& state) {
    Wild game;
    auto& controller = game.Get<actions::ActivityController>();
    auto& crosshair = game.Get<actions::HelperRaycast>();
    for (auto _ : state) {
        crosshair.RayCast();  // in truth in every third frame
        controller.LateTick();
    }
}
BENCHMARK(HandsInAFrame)->Unit(benchmark::kMicrosecond);

void HandsShoot(benchmark::State& state) {
    Wild game;
    auto& controller = game.Get<actions::ActivityController>();
    // The first belt cell, where Wild has put the axe; the pistol takes its place, and button 0 is
    // pressed for it.
    items::Cell& gun = game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0);
    gun.Set(game.Get<items::Items>().Get("Pistol"));
    game.Seconds(1);
    for (auto _ : state) {
        controller.PressButton(0);
        state.PauseTiming();
        // The second between two shots is off the clock, so the time is that of the press alone.
        game.Seconds(1);
        if (gun.Ammo < 2) controller.RefreshAmmo();
        state.ResumeTiming();
    }
}
// The number of turns is fixed because the library would choose it by measured time, and each
// short press brings a whole unmeasured second of play with it.
BENCHMARK(HandsShoot)->Unit(benchmark::kMicrosecond)->Iterations(100);

}  // namespace
