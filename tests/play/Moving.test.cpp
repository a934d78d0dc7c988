// Pieces that stand are taken elsewhere, or apart.

#include "engine/input/Keys.h"
#include "engine/physics/Colliders.h"
#include "game/building/preview/INewBuildPreview.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "tests/support/Carpenter.h"

#include <gtest/gtest.h>

#include <cmath>
#include <tuple>

using engine::Vector3;

static constexpr auto Raft = building::NewBuildKey::Raft_Island;

TEST(Moving, APieceIsTakenElsewhereAndAnotherApart) {
    Carpenter player;
    engine::Play& game = player.game;
    auto& build = game.Get<building::INewBuild>();
    build.Build({.Uid = "ChestNormal", .Position = {0, 0, -2}, .Angle = {0, 180, 0}}, Raft);
    build.Build({.Uid = "Stool", .Position = {0, 0, 1.8f}}, Raft);
    const std::string unique = player.Pieces("ChestNormal").at(0).Value->Unique;
    player.Stand(0, 0, 180);

    player.Tap("UIControll/Replace");
    player.LookAt({0, 0.3f, -2});
    game.Screenshot("moving-choice");
    player.Tap("ReplacePanel/Take");
    EXPECT_TRUE(game.Find("ReplacePanel/Remove"));
    player.LookAt({1, 0, -2.6f});
    game.Screenshot("moving-carried");
    EXPECT_TRUE(player.IsRight());
    player.Tap("ReplacePanel/Place", 1.5);
    game.Screenshot("moving-placed");
    auto pieces = player.Pieces("ChestNormal");
    ASSERT_EQ(1u, pieces.size());
    EXPECT_EQ(unique, pieces[0].Value->Unique);
    EXPECT_NEAR(0, Distance({1, 0, -2.6f}, pieces[0].Value->Position), 0.1f);
    EXPECT_EQ(180, pieces[0].Value->Angle.y) << "it looks where it looked";
    EXPECT_EQ(pieces[0].Value->Position, pieces[0].Object->GetTransform().LocalPosition());
    EXPECT_TRUE(game.Find("UIControll/Replace")) << "the mode has ended";

    player.Tap("UIControll/Replace");
    player.LookAt({0, 0.3f, 1.8f});
    player.Tap("ReplacePanel/Take");
    player.Tap("ReplacePanel/Remove");
    game.Screenshot("moving-remove");
    player.Tap("YesNoPopup/Main/Buttons/Yes", 1);
    EXPECT_TRUE(player.Pieces("Stool").empty());
    EXPECT_TRUE(game.Find("ReplacePanel/Take")) << "the next can be chosen";
    const Vector3 place = player.Pieces("ChestNormal").at(0).Value->Position;
    game.Kill();
    game.Start();
    ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
    EXPECT_TRUE(player.Pieces("Stool").empty());
    ASSERT_EQ(1u, player.Pieces("ChestNormal").size());
    EXPECT_EQ(place, player.Pieces("ChestNormal")[0].Value->Position);

    game.Seconds(1);
    for (const int presses : {1, 2})  // one key begins and ends it, also for who presses it twice
        for (const char* mode : {"ReplacePanel/Take", "UIControll/Replace"}) {
            auto& keys = game.GetWorld().Get<engine::Keys>();
            for (int i = 0; i < presses; ++i) keys.Press("B"), game.Frames(3), keys.Release("B"), game.Frames(6);
            game.Seconds(0.5);
            EXPECT_TRUE(game.IsOpen(mode)) << mode << presses;
        }
}

TEST(Moving, WhatIsCarriedOutlivesAKillWithAllThatLiesInIt) {
    Carpenter player;
    engine::Play& game = player.game;
    game.Get<building::INewBuild>().Build({.Uid = "ChestNormal", .Position = {0, 0, -2}}, Raft);
    const auto first = [&]() -> items::Cell& {
        return game.Get<stations::StationManager>().FindStations("ChestNormal").at(0)->StorageInput->At(0);
    };
    first().Put(*game.Get<items::Items>().Get("Log"), 7);
    game.Get<framework::IDataService>().Save();
    game.Frames(2);
    player.Stand(0, 0, 180);
    for (const bool isKilled : {true, false}) {
        player.Tap("UIControll/Replace");
        player.LookAt({0, 0.3f, -2});
        player.Tap("ReplacePanel/Take");
        ASSERT_TRUE(game.Find("ReplacePanel/Place"));
        EXPECT_FALSE(player.Pieces("ChestNormal").at(0).Object->Active());
        if (isKilled) {
            game.Kill();
            game.Start();
            ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
            game.Seconds(1);
            player.Stand(0, 0, 180);
        } else {
            game.Fold(2);
        }
        const auto chests = player.Pieces("ChestNormal");
        ASSERT_EQ(1u, chests.size());
        EXPECT_TRUE(chests[0].Object->Active());
        EXPECT_EQ((Vector3{0, 0, -2}), chests[0].Value->Position);
        EXPECT_EQ(7, first().Quantity);
    }
}

TEST(Moving, AWallFitsTheEdgeItIsCarriedTo) {
    Carpenter player;
    engine::Play& game = player.game;
    auto& build = game.Get<building::INewBuild>();
    for (const float x : {0.f, 2.f})
        for (const float z : {-6.f, -8.f}) build.Build({.Uid = "WoodenFoundation", .Position = {x, 0, z}}, Raft);
    player.Stand(0, -6, 180);
    player.Build("HalfFloor", {-2, 0, -8});
    build.Build({.Uid = "WoodenWall", .Position = {0, 0, -9}}, Raft);
    const auto length = [&] {  // from above, along both axes
        const Vector3 size = player.Pieces("WoodenWall").at(0).Object->GetBelow<engine::Collider>()->Bounds().Size;
        return std::hypot(size.x, size.z);
    };
    const float straight = length();
    const auto carry = [&](Vector3 from, Vector3 to) {
        player.Stand(0.5f, -6.4f, 180);
        player.Tap("UIControll/Replace");
        player.LookAt(from);
        player.Tap("ReplacePanel/Take");
        player.LookAt(to);
        EXPECT_TRUE(player.IsRight());
        player.Tap("ReplacePanel/Place", 1.5);
        ASSERT_EQ(1u, player.Pieces("WoodenWall").size());
    };
    carry({0, 1, -9}, {-2, 0, -8});
    game.Screenshot("moving-slanting");
    EXPECT_NEAR(2.83f, length(), 0.2f);
    carry({-2, 1, -8}, {0, 0, -8.9f});
    game.Screenshot("moving-straight");
    EXPECT_NEAR(straight, length(), 0.01f);
}

TEST(Moving, AfterACarriedWallANewOneFacesHim) {
    Carpenter player;
    auto& build = player.game.Get<building::INewBuild>();
    const auto angle = [&] { return player.game.Get<building::INewBuildPreview>().GetPreview().Angle.y; };
    player.Stand(0.5f, 0, 180);
    player.LookAt({-1, 1, -2});
    player.Hold("WoodenWall");
    const float facing = angle();
    player.Tap("ReplacePanel/Cancel");

    build.Build({.Uid = "WoodenWall", .Position = {-1, 0, -2}, .Angle = {0, 270, 0}}, Raft);
    player.Tap("UIControll/Replace");
    player.Tap("ReplacePanel/Take");
    EXPECT_EQ(270, angle());
    player.Tap("ReplacePanel/Cancel");
    player.Hold("WoodenWall");
    EXPECT_EQ(facing, angle());
}

TEST(Moving, WhatNobodyCanBuildAgainCanBeMovedButNotTakenApart) {
    Carpenter player;
    engine::Play& game = player.game;
    for (const auto& [uid, height, isLost] :
         {std::tuple{"LampPost", 1.f, true}, {"Lookout", 1.f, true}, {"Railing", 0.5f, false}}) {
        const Vector3 place = player.Pieces(uid).at(0).Value->Position;
        player.Stand(place.x * 0.3f, place.z * 0.3f - 1, 0);
        player.Tap("UIControll/Replace");
        player.LookAt(place + Vector3::Up() * height);
        game.Screenshot(std::string("moving-") + uid);
        player.Tap("ReplacePanel/Take");
        ASSERT_TRUE(game.IsOpen("ReplacePanel/Place")) << uid;
        EXPECT_EQ(!isLost, game.IsOpen("ReplacePanel/Remove")) << uid;
        player.Tap("ReplacePanel/Cancel");
    }
}

TEST(Moving, WhatCantBeDoneIsTold) {
    Carpenter player;
    engine::Play& game = player.game;
    const Vector3 place{0, 0, -2};
    game.Get<building::INewBuild>().Build({.Uid = "Stool", .Position = place}, Raft);
    player.Stand(0, 0, 180);
    player.Tap("UIControll/Replace");
    player.LookAt({0, 0.3f, -2});
    player.Tap("ReplacePanel/Take");
    player.LookAt({0, 0, -20});
    const auto alerts = game.Hear<ui::AlertsShow>();
    player.Tap("ReplacePanel/Place", 1.5);
    EXPECT_EQ(1u, alerts->size());
    ASSERT_TRUE(game.IsOpen("ReplacePanel/Place")) << "he still holds it, and may look elsewhere";
    player.Tap("ReplacePanel/Cancel");
    EXPECT_EQ(place, player.Pieces("Stool").at(0).Object->GetTransform().LocalPosition());

    player.Tap("UIControll/Replace");
    player.LookAt({0.7f, 0, -2});  // the floor below it
    player.Tap("ReplacePanel/Take");
    game.Screenshot("moving-holds-others");
    EXPECT_TRUE(game.IsOpen("ReplacePanel/Take"));
    EXPECT_EQ(2u, alerts->size());
}

TEST(Moving, WhoJumpsFromTheLookoutKeepsWhatHeHolds) {
    Carpenter player;
    player.Hold("WoodenFoundation");
    auto& body = player.game.Get<actions::Movement>();
    const float deck = body.LocalPosition().y, lookout = 4;
    body.SetLocalPosition({0, deck + lookout, 0});
    ASSERT_TRUE(player.game.Until([&] { return body.LocalPosition().y < deck + 0.1f; }));
    player.game.Seconds(0.5);
    EXPECT_TRUE(player.game.IsOpen("ReplacePanel/Place"));
}

// He presses again and again, falls, and folds the game at the wrong moment.
TEST(Moving, HastyFingersDoubleAndLoseNothing) {
    Carpenter player;
    engine::Play& game = player.game;
    player.game.Give("Log", 5), player.game.Give("Rope", 1);
    const int logs = player.game.Has("Log");
    player.Craft("WoodenFoundation");
    player.Stand(0, -4.3f, 180);
    player.LookAt({0, 0, -6});
    for (int i = 0; i < 12 && game.Find("ReplacePanel/Place"); ++i) player.Tap("ReplacePanel/Place", 0.1);
    game.Seconds(1.5);
    EXPECT_EQ(13u, player.Pieces("WoodenFoundation").size());
    EXPECT_EQ(logs - 5, player.game.Has("Log"));
    EXPECT_FALSE(game.Find("ReplacePanel"));

    player.Stand(0, -6, 180);  // the floor under his own feet
    player.Tap("UIControll/Replace");
    player.LookAt({0, 0, -6.5f});
    player.Tap("ReplacePanel/Take", 0);
    EXPECT_TRUE(game.Until([&] { return !game.Find("ReplacePanel"); }, 10)) << "he falls";
    EXPECT_TRUE(
        game.Until([&] { return std::abs(game.Get<actions::Movement>().LocalPosition().y - 0.9f) < 0.1f; }, 20));
    game.Seconds(2);
    game.Screenshot("moving-fallen");
    EXPECT_EQ(13u, player.Pieces("WoodenFoundation").size());
    for (const auto& each : player.Pieces("WoodenFoundation")) EXPECT_TRUE(each.Object->Active());

    game.Get<building::INewBuild>().Build({.Uid = "Stool", .Position = {0, 0, -2}}, Raft);
    const std::size_t all = player.All().size();
    player.Stand(0, 0, 180);
    player.Tap("UIControll/Replace");
    player.LookAt({0, 0.3f, -2});
    player.Tap("ReplacePanel/Take");
    ASSERT_TRUE(game.IsOpen("ReplacePanel/Remove"));
    player.Tap("ReplacePanel/Remove");
    EXPECT_TRUE(game.IsOpen("YesNoPopup"));
    game.Fold(2);  // with the question open
    game.Screenshot("moving-folded");
    if (game.Find("YesNoPopup/Main/Buttons/Yes")) player.Tap("YesNoPopup/Main/Buttons/Yes", 1);
    EXPECT_EQ(all, player.All().size()) << "he had put it back";
    for (const auto& each : player.Pieces("Stool")) EXPECT_TRUE(each.Object->Active());
    game.Screenshot("moving-after-fold");
    if (game.Find("ReplacePanel/Cancel")) player.Tap("ReplacePanel/Cancel");
    EXPECT_TRUE(game.Find("UIControll/Replace"));
}

// Which pieces may go, on a raft of the test's own.
TEST(Moving, NothingMayFall) {
    Carpenter player;
    engine::Play& game = player.game;
    auto& build = game.Get<building::INewBuild>();
    const auto floor = [&](float x, float y, float z) {
        build.Build({.Uid = "WoodenFoundation", .Position = {x, y, z}}, Raft);
    };
    for (const float x : {0.f, 2.f, 4.f, 6.f}) floor(x, 0, -40);
    for (const float x : {0.f, 2.f}) floor(x, 0, -42);
    build.Build({.Uid = "Stool", .Position = {0, 0, -40}}, Raft);
    build.Build({.Uid = "WoodenWall", .Position = {6, 0, -41}}, Raft);
    build.Build({.Uid = "WoodenWall", .Position = {3, 0, -42}, .Angle = {0, 90, 0}}, Raft);
    build.Build({.Uid = "Lantern", .Position = {3, 1.9f, -42}, .Angle = {0, 90, 0}}, Raft);
    build.Build({.Uid = "ReedWall", .Position = {2, 0, -39}}, Raft);
    build.Build({.Uid = "WoodenFoundation", .Position = {2, 3, -38}}, Raft);
    build.Build({.Uid = "Platform", .Position = {0, -3, -42}}, Raft);
    build.Build({.Uid = "Platform", .Position = {6, -3, -40}}, Raft);
    floor(4, -3, -40);
    floor(20, 0, -42);
    build.Build({.Uid = "Ladder", .Position = {20, 0, -40}}, Raft);
    floor(20, 3, -38);
    build.Build({.Uid = "HalfFloor", .Position = {22, 0, -42}, .Angle = {0, 90, 0}}, Raft);
    build.Build({.Uid = "ReedWall", .Position = {22, 0, -42}, .Angle = {0, 45, 0}}, Raft);
    floor(30, 0, -40);
    build.Build({.Uid = "Post", .Position = {31, 0, -39}}, Raft);
    floor(32, 3, -38);
    for (const float x : {50.f, 52.f}) floor(x, 0, -40);
    build.Build({.Uid = "Post", .Position = {53, 0, -39}}, Raft);
    for (const float y : {0.f, 3.f})
        for (const float z : {-40.f, -38.f}) floor(40, y, z);
    build.Build({.Uid = "ReedWall", .Position = {40, 0, -41}}, Raft);
    build.Build({.Uid = "Railing", .Position = {40, 0, -37}}, Raft);
    build.Build({.Uid = "ReedWall", .Position = {39, 0, -40}, .Angle = {0, 90, 0}}, Raft);
    build.Build({.Uid = "Lantern", .Position = {38.9f, 1.9f, -40}, .Angle = {0, 270, 0}}, Raft);
    floor(60, 0, -40);
    build.Build({.Uid = "WoodenWall", .Position = {60, 0, -41}}, Raft);
    build.Build({.Uid = "Furnace", .Position = {60, 0, -40.1f}}, Raft);
    game.Frames(2);
    struct Case {
        Vector3 Place;
        bool CanGo;
        const char* Why;
    };
    for (const Case& each : {Case{{0, 0, -42}, true, "a corner"},
                             {{2, 0, -42}, false, "a wall stands on its edge"},
                             {{2, 0, -40}, false, "it joins the two halves"},
                             {{0, 0, -40}, false, "a stool stands on it"},
                             {{4, 0, -40}, false, "the last floor hangs by it"},
                             {{6, 0, -40}, false, "a wall stands on it alone"},
                             {{6, 0, -41}, true, "a wall that holds nothing"},
                             {{60, 0, -41}, true, "a wall with a furnace right before it"},
                             {{2, 0, -39}, false, "a wall that holds the storey above"},
                             {{2, 3, -38}, true, "a floor upstairs"},
                             {{3, 0, -42}, false, "a lantern hangs on it"},
                             {{0, -3, -42}, true, "a hanging floor"},
                             {{6, -3, -40}, false, "a hanging floor that holds the one beside it"},
                             {{20, 0, -40}, false, "stairs to a floor that only they reach"},
                             {{20, 3, -38}, true, "that floor"},
                             {{22, 0, -42}, false, "half a floor with a slanting wall"},
                             {{31, 0, -39}, false, "a post that holds a floor"},
                             {{40, 3, -40}, false, "the floor beside it has only a railing below"},
                             {{52, 0, -40}, false, "a post stands on it alone"},
                             {{39, 0, -40}, false, "a lantern hangs on its back"},
                             {{2.4f, 0, 0.9f}, false, "the burner"}}) {
        const auto& pieces = build.GetAll(Raft);
        const auto piece =
            std::ranges::find_if(pieces, [&](auto& it) { return Distance(it.Position, each.Place) < 0.01f; });
        ASSERT_TRUE(piece != pieces.end()) << each.Why;
        EXPECT_EQ(each.CanGo, build.IsCanReplace(piece->InstanceId, Raft)) << each.Why;
        EXPECT_EQ(each.CanGo, build.IsCanDestroy(piece->InstanceId, Raft)) << each.Why;
    }
}
