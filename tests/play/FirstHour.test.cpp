// The first hour as a new player goes it, from the menu to the map, by touches alone: build/play/hour-*.png.

#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/chains/engine/ChainsState.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/recipes/RecipesVariantState.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Items.h"
#include "game/world/flight/FlyView.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Desk.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <cmath>
#include <stdexcept>

using namespace engine;

namespace {

enum class Kills { None, AfterEachStep, WithinEachStep };

struct Newcomer {
    bool IsUnlucky() const { return kills != Kills::None; }
    void Tap(const std::string& path, double seconds = 0.6) {
        if (!game.Find(path)) throw std::runtime_error(path + " isn't there at " + Where());
        Press(game.At(path), desk::KeyOf(path));
        game.Seconds(seconds);
    }
    void Press(const SceneObject& element, std::string_view key) {
        HasMouse ? desk::Press(game, element, key) : game.Finger().Tap(element);
    }
    std::string Where() { return StepNow(game); }
    void Reaches(const std::string& step, double seconds = 10) {
        if (!game.Until([&] { return Where() == step; }, seconds))
            throw std::runtime_error("he doesn't come to " + step + " from " + Where());
        if (kills == Kills::AfterEachStep) game.Frames(1), Die();
        game.Seconds(1);
        if (!IsUnlucky()) Look("hour-" + step);
    }
    // He finds himself at the same step, with all that he had.
    void Die() {
        const std::string step = Where();
        const std::map<std::string, int> things = game.Everything();
        game.Kill(), game.Start();
        app::AssetsBundlesState::IsLoaded = true;  // as after the splash
        if (!game.Until([&] { return Where() == step && game.IsOpen("UIControll/Crafting"); }, 5))
            throw std::runtime_error("a kill at " + step + " leads to " + Where());
        EXPECT_EQ(things, game.Everything()) << step;
        game.Seconds(0.5);
    }
    // In the middle of what he does; then he does it again.
    bool DiesNow() {
        if (kills != Kills::WithinEachStep || Where() == killedAt) return false;
        killedAt = Where();
        Die();
        return true;
    }
    void Look(const std::string& picture) {
        if (!IsUnlucky()) game.Screenshot(HasMouse ? "keys-" + picture : picture);
    }

    // His hands on the glass: one turns the view until it meets the point, the other holds the stick.
    actions::Movement& Body() { return *game.GetWorld().Find<actions::Movement>(); }
    void LookAt(const std::function<Vector3()>& point, bool exactly = true) {
        constexpr float Degrees = 57.29578f, Near = 0.6f;
        const std::string step = Where();
        auto thumb = game.Finger(3);
        if (!HasMouse) thumb.Down(Vector2{900, 330});
        for (int i = 0; i < 90; ++i) {
            game.Frames(1);
            const Vector3 to = (point() - Body().CameraPosition()).Normalized(), ahead = Body().CameraForward();
            float aside = Degrees * (std::atan2(to.x, to.z) - std::atan2(ahead.x, ahead.z));
            aside -= 360 * std::round(aside / 360);
            const float up = Degrees * (std::asin(to.y) - std::asin(ahead.y));
            if (i > 15 && std::abs(aside) < Near && std::abs(up) < Near) return HasMouse ? void() : thumb.Up();
            const Vector2 by{std::clamp(aside, -40.f, 40.f), std::clamp(up, -40.f, 40.f)};
            HasMouse ? game.GetWorld().Get<Keys>().MoveMouse(by) : thumb.MoveBy(by);
        }
        if (!HasMouse) thumb.Up();
        EXPECT_TRUE(!exactly || step != Where()) << "he can't look there";  // unless the story has taken him on
    }
    void WalkTo(const std::function<Vector3()>& point, float near, const std::string& during = "") {
        const auto away = [&] {
            if (!during.empty() && Where() != during) return 0.f;  // the story has taken him on
            const Vector3 way = point() - Body().Position();
            return std::hypot(way.x, way.z);
        };
        const auto level = [&] { return Vector3{point().x, Body().CameraPosition().y, point().z}; };
        const Vector2 stick = Finger::PlaceOf(game.At("UIControll/Stick/Rest"));
        const auto go = [&](Vector2 way, double seconds) {
            if (HasMouse) {
                auto& keys = game.GetWorld().Get<Keys>();
                const char* key = std::abs(way.x) > std::abs(way.y) ? way.x > 0 ? "D" : "A" : "W";
                keys.Press(key),
                    game.Until([&] { return away() <= near; }, seconds * std::max(1.f, std::abs(way.x) / 60)),
                    keys.Release(key);
                return game.Frames(2);
            }
            game.Finger(4).Down(stick);
            game.Frames(1);
            game.Finger(4).MoveBy(way);
            game.Until([&] { return away() <= near; }, seconds);
            game.Finger(4).Up();
            game.Frames(2);
        };
        float side = 60;
        for (int i = 0; away() > near && i < 60; ++i) {
            const Vector3 before = Body().Position();
            LookAt(level, false);
            go({0, 60}, std::clamp(away() / 12, 0.5f, 3.f));
            // Around what stands in his way.
            if (away() > near && Distance(before, Body().Position()) < 0.8f) go({side, -10}, 0.7), side = -side * 1.3f;
        }
        EXPECT_LE(away(), near + 0.5f) << "he can't go there";
    }
    Vector3 OnDeck(Vector3 place) { return game.Get<world::FlyView>().GetTransform().PointToWorld(place); }

    // The window opens on what the hint asks for.
    void OpenCraft(const std::string& recipe) {
        Tap("UIControll/Crafting", 0.8);
        const auto* chosen = game.Get<craft::RecipesState>().SelectedRecipe();
        const auto& variant = *game.Get<craft::RecipesVariantState>().Selected();
        EXPECT_EQ(recipe, chosen ? chosen->Uid : variant ? variant.BaseRecipe->Uid : "");
    }
    void Craft(const char* recipe, double seconds = 1) {
        OpenCraft(recipe);
        if (DiesNow()) return Craft(recipe, seconds);
        Tap("CraftStudiedInfoPanel/Buttons/Craft", seconds);
    }
    void Build(const char* recipe, Vector3 from, Vector3 at) {
        Craft(recipe);
        WalkTo([&] { return OnDeck(from); }, 0.3f);
        LookAt([&] { return OnDeck(at); });
        game.Seconds(0.4);
        EXPECT_TRUE(game.Get<building::NewBuildProxyBuilder>().IsPreviewRight()) << recipe;
        Tap("ReplacePanel/Place", 1.5);
    }

    void Eat(const std::string& food) {
        Tap("UIControll/Backpack", 1);
        auto& pockets = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        int cell = 0;
        while (cell < pockets.Length() && !pockets.At(cell).Contains(food)) ++cell;
        Press(*game.At("InventoryExtendable/Cells/Content/Pockets").Children().at(cell), "");
        game.Seconds(0.3);
        Tap("InventoryExtendable/Actions/Use");
        Tap("Backpack/Main/Close", 1);
    }
    void Open(Vector3 from, Vector3 at) {
        WalkTo([&] { return OnDeck(from); }, 0.3f);
        LookAt([&] { return OnDeck(at); });
        Tap("UIControll/Interaction", 1);
    }
    // A run of the station's first recipe.
    void Cook(Vector3 from, Vector3 at) {
        Open(from, at);
        if (DiesNow()) return Cook(from, at);
        Tap("StationUpgradableRecipes/List/Content/Level/Recipes/1");
        Tap("SequenceStation/Recipe/Buttons/Cook");
        Tap("CraftUpgradable/Main/Close", 1);
    }
    void TakeOut(Vector3 from, Vector3 at) {
        Open(from, at);
        Tap("SequenceStation/Take1");
        Tap("CraftUpgradable/Main/Close", 1);
    }
    void GoDown(const std::string& place = "Loc_Base", Vector3 from = {1, 0, -2}) {
        WalkTo([&] { return OnDeck(from); }, 0.4f);
        const auto gate = [&] { return game.At("Raft/Gate_" + place + "/Portal").GetTransform().Position(); };
        LookAt(gate);
        Look("hour-way-" + place);  // it carries the hint's mark
        WalkTo(gate, 3);
        LookAt(gate);
        Look("hour-gate-" + place);
        if (DiesNow()) return GoDown(place, from);
        Tap("UIControll/Interaction", 1);
    }
    void GoHome() {
        const auto portal = [&] { return game.At("RecallPoint").GetTransform().Position() + Vector3{0, 0.5f, 0}; };
        WalkTo([&] { return portal() + Vector3{0, 0, 3}; }, 0.4f);
        LookAt(portal);
        Tap("UIControll/Interaction", 2);
    }
    void ThrowAllAway() {
        items::IStorage& pockets = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        pockets.Clear();
        pockets.Fire();
    }

    // --- The story's first act ---

    void Happens(const std::string& key, int count = 1) { game.Get<app::StatisticsAdd>().Fire(key, count); }
    void StandAt(float x, float z, float near = 1) {
        WalkTo([=] { return Vector3{x, 0, z}; }, near, Where());
    }
    void Take(const std::string& thing) {
        const auto at = [&] { return game.At(thing).GetTransform().Position(); };
        WalkTo(at, 1.6f);
        LookAt(at);
        if (HasMouse) return Tap("UIControll/Interaction", 1.2);
        game.Finger().Tap(Vector2{640, 360});
        game.Seconds(1.2);
    }
    void Hold(const std::string& tool) {
        items::IStorage& belt = game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
        belt.At(0).Set(game.Get<items::Items>().Get(tool), 1);
        belt.Fire();
        game.Seconds(1);
    }
    void BreakGate();
    void FlyWithPell();
    void FindFuel();
    void ComeHome();
    void ReadPrologue();

    void Play();

    Kills kills = Kills::None;
    std::string killedAt;
    bool HasMouse = false;
    RaftPlay game{{.FrameRate = 30}};
};

// What he has to gather is given.
void Newcomer::BreakGate() {
    Reaches("Shallows.MoveToPoint");
    GoDown("Loc_Start", {1.2f, 0, 0});
    game.Seconds(1);
    Look("hour-shallows");
    if (IsUnlucky()) ThrowAllAway(), Take("Quests/Axe");
    Happens("item.add.Log", 5);
    Hold("BigAxe");
    StandAt(0, 16.4f, 0.6f);
    LookAt([] { return Vector3{0, 1.4f, 18}; });
    Look("hour-gate");
    const Vector2 fist = Finger::PlaceOf(game.At("UIControll/Action"));
    if (HasMouse)
        game.GetWorld().Get<Keys>().Press("Mouse Left");
    else
        game.Finger(5).Down(fist);
    game.Until([&] { return game.Get<app::StatisticsManager>().Get("enemy.dead.GateEnemyLoc_Start") > 0; }, 25);
    HasMouse ? game.GetWorld().Get<Keys>().Release("Mouse Left") : game.Finger(5).Up();
    game.Seconds(1);
    Look("hour-gate-broken");
    game.Give("PickAxe"), Happens("item.add.Stone", 5), game.Give("WoodenSpear");
    game.Seconds(1);
    Look("hour-spear");
    StandAt(0, 24), StandAt(8, 36), StandAt(8.5f, 48);
    LookAt([] { return Vector3{8, 4, 57}; });
    Look("hour-mooring");
    StandAt(5, 54);
}
// Two nets keep the sharks out at once.
void Newcomer::FlyWithPell() {
    Reaches("Barge.Airship", 60);
    for (const char* net : {"Left", "Right"}) Happens(std::string("ghost.build.built.GhostBuild") + net);
    Reaches("Skiff.TakeOff", 60);
    // He goes from wreck to wreck until the sand has heard him, and what lives there has had half of him. Then a film
    // comes.
    const auto walks = [&] { return Where() == "Skiff.TakeOff" && game.IsOpen("UIControll/Stick"); };
    for (int i = 0; i < 40 && walks(); ++i) StandAt(i % 2 ? -11 : 1, i % 2 ? 7 : 0, 2);
    Reaches("Skiff.Landing", 30);
}
void Newcomer::FindFuel() {
    Reaches("Skiff.GasFinder", 30);
    StandAt(1, -52);
    game.Seconds(1);
    Look("hour-doors");
    StandAt(1, -48);
    Take("Things/Can1");
    Look("hour-can");
    Happens("item.add.Canister", 9), game.Give("Canister", 9);
    game.Seconds(0.5);
    GoHome();
}
void Newcomer::ComeHome() {
    Reaches("Skiff.Escape");
    const auto burner = [&] { return game.At("Burner.0").GetTransform().Position() + Vector3{0, 0.7f, 0}; };
    WalkTo(burner, 1.6f);
    LookAt(burner);
    Tap("UIControll/Interaction", 1);
    Look("hour-burner");
    Tap("BurnerPanel/Fill");
    Tap("BurnerPanel/Burn", 4);
    Look("hour-prize");
    Tap("QuestRewardWindow/Main/Buttons/Take", 2);
    Reaches("Story.AfterLanding", 60);
    StandAt(0, -6);
}

// It comes when the hammock hangs.
void Newcomer::ReadPrologue() {
    Reaches("Sky.Prologue");
    for (const std::string block : {"First", "Second", "Third"}) {
        const std::string skip = "MotionSplashWindow/" + block + "/Skip";
        ASSERT_TRUE(game.Until([&] { return game.IsOpen(skip); }, 10)) << block;
        Tap(skip);
    }
}

// From where the raft is there to the open map. What takes minutes to gather is given.
void Newcomer::Play() {
    Reaches("Wake.3", 20);
    LookAt([&] { return OnDeck({8, 1, 8}); });
    LookAt([&] { return OnDeck({-8, 1, 8}); });
    Reaches("Wake.4");
    WalkTo([&] { return OnDeck({0, 0, -2.5f}); }, 0.4f);
    Reaches("Wood.1");
    if (IsUnlucky()) ThrowAllAway();
    Tap("UIControll/Backpack", 1);
    Tap("Backpack/Main/Close", 1);
    Reaches("Wood.2");
    Craft("Rope");
    Tap("Craft/Main/Close", 1);
    Reaches("Wood.3");
    Build("ThatchFoundation", {0, 0, -3.6f}, {0, 0, -5.6f});
    Reaches("Fire.1");
    Build("Campfire", {0, 0, -4.2f}, {0, 0, -6});

    Reaches("Fire.2");
    const Vector3 beforeFire{0, 0, -4.2f}, fire{0, 0.2f, -6}, beforeBench{0.4f, 0, -0.4f}, bench{0.4f, 0.6f, 2.2f};
    Cook(beforeFire, fire);  // also who has no meat left
    Reaches("Fire.3");
    Build("ReedWall", {-0.7f, 0, -4.6f}, {1, 0.8f, -6});
    Reaches("Fire.4");
    game.Seconds(22);
    TakeOut(beforeFire, fire);
    if (IsUnlucky()) ThrowAllAway(), Cook(beforeFire, fire), game.Seconds(30), TakeOut(beforeFire, fire);
    Eat("MeatFried");
    Reaches("Down.Bag");  // before he meets any crate
    Craft("StartBackpack");
    Tap("Craft/Main/Close", 1);
    Reaches("Down.1");
    GoDown();
    Reaches("Down.2");
    Body().ForceRotateRaw({0, 180, 0});
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("RoundPointer/Pointer")) << "to the stones, wherever he has run";
    const auto stones = [&] { return game.At("Things/Stones1").GetTransform().Position(); };
    LookAt(stones);
    if (HasMouse)
        WalkTo(stones, 2), LookAt(stones), Tap("UIControll/Interaction");
    else
        game.Finger().Tap(engine::Vector2{640, 360});  // he goes there by himself
    Reaches("Down.3");
    Craft("BigAxe");
    Tap("Craft/Main/Close", 1);
    Reaches("Down.4");
    game.Give("Log", 20), game.Give("Stone", 4), game.Give("Rope", 2);
    GoHome();
    Build("Workbench", {0.4f, 0, -0.4f}, {0.4f, 0, 2.2f});
    Reaches("Home.1");
    game.Give("Log", 10);
    Cook(beforeBench, bench);
    Reaches("Home.Planks");
    game.Seconds(11);
    TakeOut(beforeBench, bench);
    Reaches("Home.3");
    Build("Lantern", {0, 0, -4.2f}, {1, 1.2f, -6});
    const auto at = [&](const char* piece) { return game.At(piece).GetTransform().Position(); };
    EXPECT_LT(Distance(at("Pieces/Lantern.0"), Body().Position()),
              Distance(at("Pieces/ReedWall.0") + Vector3{0, 1.9f, 0}, Body().Position()))
        << "it hangs behind the wall";
    Reaches("Boats.1");
    game.Give("Scrap", 4);
    Reaches("Boats.Canvas");
    OpenCraft("RainCatcher");  // which tells him what else it wants
    Tap("Craft/Main/Close", 1);
    game.Give("Log", 6), game.Give("Cloth", 3), game.Give("Rope", 2);
    Reaches("Boats.2");
    Build("RainCatcher", {-0.6f, 0, -1}, {-2.2f, 0, -1.2f});
    Reaches("Boats.Nails");
    game.Give("Plank", 8), game.Give("Nails", 8);
    Reaches("Boats.3");
    Build("ChestNormal", {-1, 0, -2}, {-2.3f, 0, -3.6f});
    BreakGate(), FlyWithPell(), FindFuel(), ComeHome();
    Reaches("Yard.1");
    GoHome();
    game.Give("Cloth", 3), game.Give("Rope", 4), game.Give("Log", 6);
    Build("Hammock", {0.7f, 0, 0.2f}, {0.9f, 0, -2.3f});

    ReadPrologue();
    Reaches("Sky.1");
    game.Give("Brushwood", 10);
    WalkTo([&] { return OnDeck({1.2f, 0, 0}); }, 0.4f);
    const auto look = [&](const char* thing, float up) {
        LookAt([&] { return game.At(thing).GetTransform().Position() + Vector3{0, up, 0}; });
    };
    look("Pieces/Burner.0", 0.7f);
    Tap("UIControll/Interaction", 1);
    Tap("BurnerPanel/Fill");
    Tap("BurnerPanel/Burn", 1);
    Tap("Backpack/Main/Close", 1);
    Reaches("Sky.2");
    WalkTo([&] { return OnDeck({1.2f, 0, 0}); }, 0.4f);
    look("TakeOff", 0.1f);
    Tap("UIControll/Interaction", 3);
    Reaches("Sky.3");
    Tap("UIControll/Map", 1);
    Look("hour-map");
    Tap("AreasMapWindow/Main/Land/SecondZone", 2.2);
    Look("hour-arriving");
    game.Seconds(1.5);
    Look("hour-arrived");
    game.Seconds(1.5);
    Reaches("Copper.1");
}

}  // namespace

class FirstHourFor : public testing::TestWithParam<bool> {};

TEST_P(FirstHourFor, Hands) {
    Newcomer player;
    RaftPlay& game = player.game;
    player.HasMouse = GetParam();
    if (player.HasMouse) desk::SitDown(game);
    PassFirstScreens(game);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("PrivacyUpdateWindow"); }));
    game.Seconds(0.5);
    player.Tap("PrivacyUpdateWindow/Main/Buttons/Accept", 3);
    player.Tap("MainScreen2/Panels/Play", 1);
    player.Tap("Video/Skip");
    ASSERT_TRUE(game.Until([&] { return game.GetWorld().Get<Scenes>().Active().Name() == "Game"; }));
    player.Play();
    EXPECT_EQ("", game.Complaints());
}

INSTANTIATE_TEST_SUITE_P(FirstHour, FirstHourFor, testing::Bool(),
                         [](const auto& mouse) { return mouse.param ? "MouseAndKeys" : "Touches"; });

// He throws away all he has, and the game is killed at every step.
TEST(FirstHour, LeadsWhoeverIsKilledAfterEachStep) {
    Newcomer player{.kills = Kills::AfterEachStep, .game = RaftPlay({.Scene = "Game", .FrameRate = 30})};
    player.Play();
}
TEST(FirstHour, LeadsWhoeverIsKilledWithinEachStep) {
    Newcomer player{.kills = Kills::WithinEachStep, .game = RaftPlay({.Scene = "Game", .FrameRate = 30})};
    player.Play();
}
