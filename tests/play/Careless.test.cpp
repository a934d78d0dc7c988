// A newcomer who reads nothing presses whatever he sees, throws his things away, goes down too early, dies and is killed.
// When he reads at last what the hint says, that can be done, and leads on.

#include "engine/input/Touches.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/chains/engine/ChainsState.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/player/health/DamageSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Desk.h"
#include "tests/support/Restless.h"

#include <gtest/gtest.h>

using engine::Vector2, engine::Vector3, world::MapLocationManager, world::RecallManager;

namespace {

struct Careless : Restless {
    explicit Careless(unsigned seed, bool hasMouse)
        : Restless(seed, {.Scene = "Game", .FrameRate = 30, .Saved = [](engine::KeyValueStore&) {}}),
          HasMouse(hasMouse) {
        EXPECT_TRUE(Until([&] { return !Where().empty(); }, 20));
    }
    std::string Where() { return StepNow(*this); }
    void StandBefore(Vector3 thing, Vector3 away) {
        Player().SetPosition(thing + away), Seconds(0.5);
        Player().ForceRotateTo(thing), Seconds(0.4);
    }

    // --- He reads nothing ---

    void Drag(Vector2 from, Vector2 by, double seconds) {
        auto finger = Finger(3);
        finger.Down(from), Frames(1);
        for (int i = 0; i < 10; ++i) finger.MoveBy(by / 10), Frames(1);
        Seconds(seconds);
        finger.Up();
    }
    void Fidget() {
        constexpr const char* keys[]{"Tab", "Q", "E", "M", "B", "R", "X", "Space"};
        const int what = IsInGame() ? Any(40) : 0;
        if (what < 24)
            PressAny();
        else
            Did += std::to_string(what) + "; ";
        if (what >= 24 && what < 30) PressKey(keys[Any(std::size(keys))]);
        if (what >= 30 && what < 32) Drag({900, 330}, {static_cast<float>(Any(600)) - 300, 0}, 0);
        if (what >= 32 && what < 35) Drag({176, 568}, {static_cast<float>(Any(120)) - 60, 50}, 1);
        if (what == 35) PressBack();
        if (what == 36) ThrowAllAway();
        if (what == 37) Get<app::Damage>().Fire(true, "Wolf", 20 + Any(100));
        if (what == 38) Fold(Any(2) ? 5 : 7200);
        if (what == 39) Kill(), Start();
        Frames(1 + Any(20));
    }
    void ThrowAllAway() {
        items::IStorage& pockets = Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        pockets.Clear(), pockets.Fire(), Frames(2);
    }
    void Settle() {
        Seconds(3);  // he may be on his way to something
        ASSERT_TRUE(FindsBack()) << Did;
    }

    // --- He does what the hint says ---

    void Press(const char* button, double seconds = 1) {
        if (!IsOpen(button)) return;
        if (!HasMouse) return Tap(button, seconds);
        desk::SitDown(*this), Frames(2);
        desk::Press(*this, At(button), desk::KeyOf(button)), Seconds(seconds);
    }
    void Go(bool down) {
        if (RecallManager::OnSurface == down) return;
        const Vector3 gate = At(down ? "Raft/Gate_Loc_Base/Portal" : "RecallPoint").GetTransform().Position();
        StandBefore(gate + Vector3{0, 0.5f, 0}, down ? Vector3{-2.2f, 0, 0} : Vector3{0, 0.5f, 2.5f});
        Press("UIControll/Interaction", 3);
        EXPECT_TRUE(Until([&] { return RecallManager::OnSurface == down && !MapLocationManager::IsLoading; }, 10))
            << Did;
        Seconds(1);
    }
    void Craft(const char* recipe) {
        Press("UIControll/Crafting");
        Get<craft::RecipesState>().TrySelectRecipe(recipe), Seconds(0.4);
        Press("CraftStudiedInfoPanel/Buttons/Craft", 1.5);
    }
    void Build(const char* recipe, float up = 0) {
        Go(false);
        Craft(recipe);
        const auto& deck = Get<world::FlyView>().GetTransform();
        for (int spot = 0; spot < 108 && IsOpen("ReplacePanel/Place"); ++spot) {  // three rows, four ways to look
            const Vector3 from{static_cast<float>(spot % 3 - 1), 0.9f, static_cast<float>(spot / 3 % 9 - 5)};
            constexpr Vector3 ways[]{{0, 0, -2}, {2, 0, 0}, {-2, 0, 0}, {0, 0, 2}};
            Player().SetPosition(deck.PointToWorld(from)), Frames(2);
            Player().ForceRotateTo(deck.PointToWorld(Vector3{from.x, up, from.z} + ways[spot / 27])), Frames(4);
            if (Get<building::NewBuildProxyBuilder>().IsPreviewRight()) return Tap("ReplacePanel/Place", 1.5);
        }
    }
    void OpenStation(const std::string& station) {
        Go(false);
        const Vector3 at = At("Pieces/" + station + ".0").GetTransform().Position() + Vector3{0, 0.4f, 0};
        for (const Vector3 away : {Vector3{0, 0.5f, 1.8f}, Vector3{1.8f, 0.5f, 0}, Vector3{-1.8f, 0.5f, 0}}) {
            if (IsOpen("CraftUpgradable/Main")) return;
            StandBefore(at, away);
            Press("UIControll/Interaction");
        }
    }
    void Cook(const std::string& station) {
        OpenStation(station);
        Press("StationUpgradableRecipes/List/Content/Level/Recipes/1");
        Press("SequenceStation/Recipe/Buttons/Cook");
    }
    void Eat() {
        Cook("Campfire"), Settle(), Seconds(30);
        OpenStation("Campfire"), Press("SequenceStation/Take1"), Settle();
        auto& pockets = Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        int cell = 0;
        while (cell < pockets.Length() && !pockets.At(cell).Contains("MeatFried")) ++cell;
        if (cell == pockets.Length()) return;
        Press("UIControll/Backpack");
        Finger().Tap(*At("InventoryExtendable/Cells/Content/Pockets").Children().at(cell)), Seconds(0.3);
        Press("InventoryExtendable/Actions/Use");
    }
    void Follow(const std::string& step) {
        auto& keys = GetWorld().Get<engine::Keys>();
        if (HasMouse && step.starts_with("Wake.")) {
            desk::SitDown(*this), Seconds(3);
            for (const int way : {5, -5}) {
                keys.Press(way > 0 ? "W" : "S");
                for (int i = 0; i < 40; ++i) keys.MoveMouse({static_cast<float>(way), 0}), Frames(1);
                keys.Release(way > 0 ? "W" : "S");
            }
            return;
        }
        if (step == "Wake.3")
            Drag({900, 330}, {-300, 0}, 0), Drag({900, 330}, {300, 0}, 3), Drag({900, 330}, {300, 0}, 0);
        if (step == "Wake.4") Seconds(3), Drag({176, 568}, {0, 60}, 0.5), Drag({176, 568}, {0, -60}, 1);
        if (step == "Wood.1") Press("UIControll/Backpack");
        if (step == "Wood.2") Craft("Rope");
        if (step == "Wood.3") Build("ThatchFoundation", -0.2f);
        if (step == "Fire.1") Build("Campfire");
        if (step == "Fire.2") Cook("Campfire");
        if (step == "Fire.3") Build("ReedWall", 0.8f);
        if (step == "Fire.4") Eat();
        if (step == "Down.Bag") Craft("StartBackpack");
        if (step == "Down.1") Go(true);
        if (step == "Down.2") {
            Go(true);
            StandBefore(At("Things/Stones1").GetTransform().Position(), {1.8f, 1, 0});
            Press("UIControll/Interaction", 2);
        }
        if (step == "Down.3") Craft("BigAxe");
    }

    const bool HasMouse;
};

}  // namespace

class CarelessFor : public testing::TestWithParam<bool> {};
INSTANTIATE_TEST_SUITE_P(Careless, CarelessFor, testing::Bool(),
                         [](const auto& mouse) { return mouse.param ? "MouseAndKeys" : "Touches"; });

TEST_P(CarelessFor, GetsOnAsSoonAsHeReads) {
    Careless newcomer(1, GetParam());
    int tries = 0;
    for (std::string step; (step = newcomer.Where()) != "Down.4" && !HasFailure();) {
        newcomer.Did = step + ": ";
        for (int i = newcomer.Any(30); i > 0; --i) newcomer.Fidget();
        newcomer.Settle();
        step = newcomer.Where();
        newcomer.Follow(step);
        newcomer.Settle();
        tries = newcomer.Where() == step ? tries + 1 : 0;
        ASSERT_LT(tries, 4) << "he stands still at " << step << " after " << newcomer.Did;
    }
}
