// Building on the ground of a place.

#include "engine/physics/Colliders.h"
#include "game/building/ground/BonfireManager.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/limits/LimitsManager.h"
#include "game/building/preview/INewBuildPreview.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/scales/ScaleSignals.h"
#include "tests/support/Carpenter.h"

#include <gtest/gtest.h>

using engine::Vector3;

namespace {

constexpr auto Valley = building::NewBuildKey::Loc_Start;

struct Settler : Carpenter {
    Settler() { game.GoDown(); }
    std::size_t Count(const std::string& uid) {
        const auto pieces = game.Get<building::INewBuild>().GetAllBuildings(Valley);
        return std::ranges::count_if(pieces, [&](auto& each) { return each.Value->Uid == uid && each.Object; });
    }
    void Hold(const std::string& uid) {
        game.Get<craft::CraftExtendBuildingService>().Craft(uid, {});
        game.Seconds(0.7);
    }
};

}  // namespace

TEST(Ground, AFireAndAGunBesideItStandThereAgain) {
    Settler player;
    AfterStory& game = player.game;
    game.Give("Log", 12);
    game.Give("Stone", 10);
    const int logs = game.Has("Log");
    player.Craft("Bonfire");
    EXPECT_TRUE(player.IsRight()) << "he sees it though he looks ahead";
    player.Look(0, -30);
    game.Screenshot("ground-fire-preview");
    ASSERT_TRUE(player.IsRight());
    player.Hammer();
    ASSERT_EQ(1u, player.Count("Bonfire"));
    EXPECT_EQ(logs - 12, game.Has("Log"));
    player.Look(0, -8);
    game.Screenshot("ground-fire");
    EXPECT_TRUE(building::BonfireManager::PlayerInMonsterProtectCircle);
    const auto heard = game.Hear<app::CharacteristicChanged>();
    const auto hears = [&](const char* event) {
        return std::ranges::any_of(*heard, [&](auto& each) { return std::get<0>(each) == event; });
    };
    auto& body = game.Get<actions::Movement>();
    const Vector3 before = body.Position(), fire = game.Get<building::INewBuild>().GetAll(Valley).front().Position;
    body.SetPosition(fire + Vector3{1.8f, 1, 0});
    game.Seconds(1.1);
    EXPECT_TRUE(hears("Bonfire.up.on")) << "it warms";
    body.SetPosition(before);
    game.Seconds(1.1);
    EXPECT_TRUE(hears("Bonfire.up.off"));
    player.LookAt(game.Get<world::FlyView>().GetTransform().PointToLocal(fire));

    player.Hold("TurretGatling");
    player.Look(-55, -30);
    game.Screenshot("ground-gun-preview");
    ASSERT_TRUE(player.IsRight());
    player.Hammer();
    player.Look(20, -10);
    game.Screenshot("ground-gun");
    ASSERT_EQ(1u, player.Count("TurretGatling"));
    player.Hold("TurretGatling");
    player.Look(-5, -16);
    EXPECT_TRUE(player.IsRight()) << "where the first one shoots";
    player.Tap("ReplacePanel/Cancel");

    game.Kill();
    game.Start();
    ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
    for (const char* place : {"Loc_Start", "Loc_Resources", "Loc_Start"}) {
        game.GoDown(place);
        const std::size_t count = place == std::string("Loc_Start") ? 1 : 0;
        EXPECT_EQ(count, player.Count("Bonfire"));
        EXPECT_EQ(count, player.Count("TurretGatling"));
    }
}

TEST(Ground, WhoGetsUpAgainBuildsWhereHeStands) {
    Settler player;
    AfterStory& game = player.game;
    game.Get<app::Damage>().Fire(false, "Wolf", 1000);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("StatisticsWindow2/Paid/Free"); }, 10));
    player.Tap("StatisticsWindow2/Paid/Free", 2);
    player.Hold("Bonfire");
    player.Look(0, -30);
    ASSERT_TRUE(player.IsRight());
    player.Hammer();
    EXPECT_EQ(1u, player.Count("Bonfire"));
}

TEST(Ground, WhoTravelsOnPutsDownWhatHeWouldBuild) {
    Settler player;
    AfterStory& game = player.game;
    player.Hold("Bonfire");
    player.Look(0, -30);
    ASSERT_TRUE(player.IsRight());
    game.GoDown("Loc_Resources");
    EXPECT_FALSE(player.IsRight());
    EXPECT_FALSE(game.Find("ReplacePanel"));
    EXPECT_TRUE(game.IsOpen("UIControll/Crafting"));
}

TEST(Ground, NoTreeGrowsBackThroughAMachine) {
    Settler player;
    AfterStory& game = player.game;
    const auto trees = [&] {
        std::vector<Vector3> places;
        for (auto* each : game.GetWorld().FindAll<loot::ResComponentMarker>())
            if (each->Uid == "DeadTree") places.push_back(each->GetTransform().Position());
        return places;
    };
    const auto before = trees();
    ASSERT_FALSE(before.empty());
    game.Get<building::INewBuild>().Build({.Uid = "Bonfire", .Position = before.front()}, Valley);
    game.GoDown("Loc_Resources");
    game.GoDown();
    const auto after = trees();
    EXPECT_EQ(before.size() - 1, after.size());
    EXPECT_FALSE(std::ranges::count(after, before.front()));
}

// It would stand there for ever, and the story waits behind some of them.
TEST(Ground, BeforeADoorNothingIsBuilt) {
    for (const auto& [place, way] : {std::pair{"Loc_Quest1", "Doorway"}, {"Loc_Start", "Way"}, {"Loc_Quest2", "Way"}}) {
        Settler player;
        player.game.GoDown(place);
        const auto& door = player.game.At(way).GetTransform();
        player.Hold("Bonfire");
        for (const float away : {0.5f, 2.5f}) {
            auto& body = player.game.Get<actions::Movement>();
            body.SetPosition(door.PointToWorld({0, 1.5f, -away - 4}));
            player.game.Seconds(0.5);
            body.ForceRotateTo(door.PointToWorld({0, 0, -away}));
            player.game.Seconds(0.4);
            EXPECT_FALSE(player.IsRight()) << place << " " << away;
        }
    }
}

TEST(Ground, WhyItCantStandThere) {
    Settler player;
    auto& game = player.game;
    auto& build = game.Get<building::INewBuild>();
    auto& limits = game.Get<building::LimitsManager>();
    const auto& raft = game.Get<world::FlyView>().GetTransform();
    const auto why = [&](const std::string& uid, Vector3 place) {
        const auto* row = game.Get<building::NewConstructions>().Get(uid);
        if (limits.IsNotLimit(raft.PointToLocal(place), *row)) return std::string();
        limits.ShowCancelAlert();
        game.Seconds(0.7);
        game.Screenshot("ground-alert-" + limits.GetLimitAlert());
        return limits.GetLimitAlert();
    };
    player.Hold("Bonfire");
    player.Look(0, -30);
    EXPECT_TRUE(player.IsRight());
    engine::SceneObject& rock = game.GetWorld().Make("Rock");
    rock.Add<engine::BoxCollider>().SetSize(Vector3::One());
    rock.GetTransform().SetPosition(game.Get<building::INewBuildPreview>().GetPreview().Position);
    game.Seconds(0.2);
    EXPECT_FALSE(player.IsRight());
    player.Hammer();
    EXPECT_EQ("Another.Limit", limits.GetLimitAlert());
    game.Screenshot("ground-alert-Another.Limit");
    player.Tap("ReplacePanel/Cancel");
    rock.Destroy();

    EXPECT_EQ("", why("Bonfire", {0, 0, 0}));
    EXPECT_EQ("NoBonfire", why("TurretGatling", {0, 0, 0}));
    build.Build({.Uid = "Bonfire", .Position = {0, 5, 0}}, Valley);  // heights don't count
    EXPECT_EQ("NotSoClose", why("Bonfire", {0, 0, 24}));
    EXPECT_EQ("", why("Bonfire", {0, 0, 26}));
    EXPECT_EQ("NoBonfire", why("TurretGatling", {0, 0, 11}));
    for (const float x : {-4.f, 0.f, 4.f}) {
        EXPECT_EQ("", why("TurretGatling", {x, 0, 8}));
        build.Build({.Uid = "TurretGatling", .Position = {x, 0, 8}}, Valley);
    }
    EXPECT_EQ("TooManyTurrets", why("TurretGatling", {0, 0, -8}));
}
