// Pell's barge between two airships: build/play/encounter-*.png.

#include "engine/input/Keys.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/ghosts/GhostBuild.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/encounters/AirshipEncounterShark.h"
#include "game/enemies/encounters/AirshipEncounterSystem.h"
#include "game/enemies/encounters/BigRocket.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/player/health/IHealth.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using enemies::AirshipEncounterSharkEnemyManager, engine::Vector3;

namespace {

struct Escort : AfterStory {
    explicit Escort(const std::vector<std::string>& held = {}, Visitors visitors = {},
                    const std::vector<std::string>& carried = {}, int stones = 0)
        : AfterStory({.Scene = "Game"}, visitors) {
        items::IStorage& belt = Get<items::PlayerBackpacksManager>().GetBeltStorage();
        for (std::size_t i = 0; i < held.size(); ++i)
            belt.At(static_cast<int>(i)).Set(Get<items::Items>().Get(held[i]));
        for (const std::string& each : carried) Give(each);
        if (stones > 0) Give("Stone", stones);
        Board();
    }
    void Board() {
        Seconds(1.5);
        Get<world::EnterZone>().Fire("", "AirshipEncounter", false);
        ASSERT_TRUE(
            Until([] { return world::MapLocationManager::IsFtueNow && !world::MapLocationManager::IsLoading; }));
        Seconds(1);
        auto& encounter = Get<enemies::AirshipEncounterSystem>();
        ASSERT_TRUE(encounter.CanStart());
        encounter.Start({this, [this] { ++ended; }});
    }
    void LookAt(Vector3 place) { Player().ForceRotateTo(place), Frames(2); }
    AirshipEncounterSharkEnemyManager* Shark() {
        for (auto* each : GetWorld().FindAll<AirshipEncounterSharkEnemyManager>())
            if (!each->IsDead()) return each;
        return nullptr;
    }
    enemies::AirshipEncounterBigRocketMover* Rocket() {
        return GetWorld().Find<enemies::AirshipEncounterBigRocketMover>();
    }
    items::Cell* Bow() { return Get<items::PlayerBackpacksManager>().GetBeltStorage().Find({"Bow"}); }
    void BuildNet(const std::string& uid, float side) {
        Player().SetLocalPosition({side, 1.5f, 0.6f});
        Seconds(0.5);
        markers::InteractivePointComponent* point = nullptr;
        for (auto* each : GetWorld().FindAll<markers::InteractiveTarget>())
            if (each->Uid() == uid) point = each->Point.Get();
        ASSERT_TRUE(point);
        LookAt(point->GetTransform().Position());
        Seconds(1);
        Screenshot("encounter-" + uid);
        const auto* panel = point->Object().GetBelow<markers::APointPanel>();
        ASSERT_TRUE(panel);
        const engine::Transform& fill = panel->Object().Child("Fill")->GetTransform();
        Finger().Tap(engine::Camera::Main(GetWorld())->ToScreen(fill.Position()).xy());
        Seconds(1.2);
        Screenshot("encounter-" + uid + "-built");
    }
    // He has run up to the rail, beside the middle of the net, and looks out.
    void HangNet(float side, float aside) {
        Player().SetLocalPosition({side * 2, 1.5f, 0.6f + aside});
        LookAt(Player().Position() + Vector3{side * 20, 0, 0});
        auto& keys = GetWorld().Get<engine::Keys>();
        keys.Press("W"), Seconds(1), keys.Release("W");
        Seconds(0.5);
        Screenshot("encounter-rail");
        PressKey("E");
        Seconds(1.2);
    }
    int ended = 0;
};

}  // namespace

// By touches: he shoots them, and builds what keeps them out.
TEST(Encounter, SharksBiteTheBargeUntilItHasNets) {
    Escort game;
    game.Screenshot("encounter-start");
    ASSERT_TRUE(game.Until([&] { return game.Shark() != nullptr; }, 10));
    game.Seconds(1.6);
    game.LookAt(game.Shark()->GetPosition());
    game.Screenshot("encounter-shark");
    ASSERT_TRUE(game.Until([&] { return !game.Shark()->Get<enemies::AirshipEncounterSharkMover>(); }, 12));
    game.Seconds(0.5);
    game.LookAt(game.Shark()->GetPosition());
    game.Screenshot("encounter-bite");

    std::size_t dead = 0;
    game.Get<enemies::IndependentEnemyDyed>().Listen(
        &game, [&dead](creatures::IEnemyModel&, engine::SceneObject&) { ++dead; });
    const auto net = [&](const char* uid) -> building::GhostBuild& {
        for (auto* each : game.GetWorld().FindAll<building::GhostBuild>())
            if (each->Uid() == uid) return *each;
        throw std::runtime_error("no net");
    };
    EXPECT_FALSE(net("GhostBuildLeft").IsActive);
    for (std::size_t kills = 1; kills <= 2; ++kills) {
        ASSERT_TRUE(game.Until([&] { return game.Shark() != nullptr; }, 20));
        ASSERT_TRUE(game.Until(
            [&] {
                if (auto* shark = game.Shark()) game.LookAt(shark->GetPosition());
                return dead >= kills;
            },
            40))
            << "he shoots by himself at what he looks at";
        game.Seconds(0.4);
        game.Screenshot("encounter-dead-" + std::to_string(kills));
    }
    game.Seconds(1);
    EXPECT_TRUE(net("GhostBuildLeft").IsActive);
    EXPECT_EQ(2, game.Has("Rope")) << "who has enough gets no more";
    game.BuildNet("GhostBuildLeft", -1);
    ASSERT_TRUE(net("GhostBuildLeft").IsBuild);
    ASSERT_TRUE(game.Until(
        [&] {
            if (auto* shark = game.Shark()) game.LookAt(shark->GetPosition());
            return game.Has("Rope") > 1;
        },
        60));
    game.HangNet(1, -1.2f);
    ASSERT_TRUE(net("GhostBuildRight").IsBuild) << "by a key, from the rail beside it";

    ASSERT_TRUE(game.Until([&] { return game.Rocket() != nullptr; }, 7));
    game.Seconds(1);
    game.LookAt(game.Rocket()->GetTransform().Position());
    game.Screenshot("encounter-rocket");
    ASSERT_TRUE(game.Until([] { return app::BlockMechanicsService::IsBlocked(app::EMechanic::Look); }, 10));
    game.Seconds(1.6);
    game.Screenshot("encounter-rocket-near");
    ASSERT_TRUE(game.Until([&] { return !game.Rocket()->Object().Child("Rocket")->Active(); }, 10));
    game.Frames(8);
    game.Screenshot("encounter-boom");
    EXPECT_EQ(0, game.ended);
    game.Seconds(1.6);
    game.Screenshot("encounter-dark");
    game.Seconds(0.6);
    EXPECT_EQ(1, game.ended);
    EXPECT_FALSE(app::BlockMechanicsService::IsBlocked(app::EMechanic::Move | app::EMechanic::Look));
    EXPECT_EQ(100, game.Bow()->Durability);
}

// The next one bites there before his hand is at the key.
TEST(Encounter, WhoHasAllForANetHangsItBeforeAShark) {
    Escort game;
    game.Give("Log", 6), game.Give("Rope", 2);
    game.Get<app::StatisticsAdd>().Fire("airshipEncounter.fortificationGrant", 1);
    ASSERT_TRUE(game.Until([&] { return game.Shark() != nullptr; }, 10));
    ASSERT_TRUE(game.Until([&] { return !game.Shark()->Get<enemies::AirshipEncounterSharkMover>(); }, 12));
    const auto shark = [&] { return game.Shark()->GetPosition(); };
    const auto away = [&](const char* net) { return Distance(shark(), game.At(net).GetTransform().Position()); };
    const bool isLeft = away("NetLeft") < away("NetRight");
    game.StrikeWhenPressed();
    game.Player().SetLocalPosition({isLeft ? -1.2f : 1.2f, 1.5f, 0.6f});
    game.Until([&] { return game.LookAt(shark()), false; }, 1.5);
    game.Screenshot("encounter-net-shark");
    EXPECT_TRUE(game.Get<actions::HelperRaycast>().IsEnemyTarget());
    game.PressKey("E");
    game.Seconds(1.2);
    for (auto* each : game.GetWorld().FindAll<building::GhostBuild>())
        EXPECT_EQ(isLeft == (each->Uid() == "GhostBuildLeft"), each->IsBuild) << each->Uid();
}

// As everybody comes who has followed the story so far.
TEST(Encounter, FullHandsTakeTheBow) {
    Escort game({"BigAxe", "PickAxe"});
    EXPECT_TRUE(game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0).Contains({"Bow"}));
    EXPECT_EQ(1, game.Has("BigAxe"));
}
TEST(Encounter, ABowInTheBagComesToHand) {
    Escort game({"BigAxe", "PickAxe"}, {}, {"Bow"});
    EXPECT_TRUE(game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0).Contains({"Bow"}));
    EXPECT_EQ(1, game.Has("BigAxe"));
    EXPECT_EQ(0, game.Has("Bow"));
}

// Wood and rope come before the stones that fill his backpack. Nothing opens over the fight: neither a word about the mail,
// where some of them wait now, nor an offer.
TEST(Encounter, WhoeverHasNoRoomHangsNetsToo) {
    constexpr int all = 10000;
    Escort game({}, {}, {}, all);
    const int stones = game.Has("Stone");
    const auto isOpen = [&] { return game.Get<ui::WindowsController>().OpenWindows() > 1; };
    EXPECT_EQ(2, game.InMail("Bandage"));
    ASSERT_FALSE(game.Until([&] { return isOpen() || game.Shark(); }, 10) && isOpen());
    game.Get<enemies::IndependentEnemyDyed>().Fire(*game.Shark()->Get<creatures::IEnemyModel>(),
                                                   game.Shark()->Object());
    game.Frames(2);
    EXPECT_TRUE(game.IsOpen("AlertsWindow/First"));
    game.Seconds(0.5);
    game.Screenshot("encounter-no-room");
    EXPECT_LE(6, game.Has("Log"));
    EXPECT_EQ(2, game.Has("Rope"));
    EXPECT_EQ(stones, game.Has("Stone") + game.InMail("Stone"));
    EXPECT_FALSE(game.Until(isOpen, 15));
}

// Whoever hangs no nets flies on all the same.
TEST(Encounter, TheTaskIsOverWhenTheSharksAre) {
    Escort game({}, {.Quests = true});
    game.Get<quests::ModernQuestRun>().Fire("SharkNets", false);
    game.Seconds(20);
    EXPECT_FALSE(quests::QuestsChecker::IsQuestCompleted("SharkNets"));
    ASSERT_TRUE(game.Until([&] { return game.Rocket() != nullptr; }, 150));
    EXPECT_TRUE(quests::QuestsChecker::IsQuestCompleted("SharkNets"));
}

// Not even from the barrel: he would wake on his own raft, and the barge would wait for him for ever.
TEST(Encounter, NobodyJumpsOverboard) {
    Escort game;
    game.Player().SetLocalPosition({0, 1.5f, 0.6f});
    game.Player().ForceRotateRaw({0, 120, 0});
    game.Seconds(0.3);
    auto thumb = game.Finger(0);
    thumb.Down(engine::Vector2{200, 200}), game.Frames(1);
    thumb.MoveBy({0, 84});
    for (int jumps = 0; jumps < 10; ++jumps) game.Seconds(0.4), game.Finger(1).Tap(game.At("UIControll/Jump"));
    thumb.Up();
    game.Seconds(1);
    EXPECT_LT(0, game.Player().LocalPosition().y);
}

// The program dies in each stage. He has what he needs, no more of it than before, and can walk and look.
TEST(Encounter, WhoComesBackBeginsAgain) {
    Escort game;
    for (const char* stage : {"waits", "sharks", "rocket", "held"}) {
        SCOPED_TRACE(stage);
        if (stage == std::string("sharks")) {
            ASSERT_TRUE(game.Until([&] { return game.Shark() != nullptr; }, 10));
        } else if (stage != std::string("waits")) {
            for (const char* net : {"Left", "Right"})
                game.Get<app::StatisticsAdd>().Fire(std::string("ghost.build.built.GhostBuild") + net, 1);
            ASSERT_TRUE(game.Until([&] { return game.Rocket() != nullptr; }, 7));
            const bool held = stage == std::string("held");
            ASSERT_TRUE(
                game.Until([&] { return !held || app::BlockMechanicsService::IsBlocked(app::EMechanic::Move); }, 9));
        }
        game.Give("Log");  // anything that is saved
        const int bows = game.Everything()["Bow"], bandages = game.Everything()["Bandage"];
        game.Kill();
        game.Start();
        game.Board();
        EXPECT_FALSE(app::BlockMechanicsService::IsBlocked(app::EMechanic::Move | app::EMechanic::Look));
        EXPECT_EQ(bows, game.Everything()["Bow"]);
        EXPECT_EQ(bandages, game.Everything()["Bandage"]);
    }
}

// Its fade is over when he dies: death shades the picture by itself.
TEST(Encounter, WhoeverDiesAfterTheRocketWalksAgain) {
    Escort game;
    for (const char* net : {"Left", "Right"})
        game.Get<app::StatisticsAdd>().Fire(std::string("ghost.build.built.GhostBuild") + net, 1);
    ASSERT_TRUE(game.Until([&] { return game.Rocket() != nullptr; }, 7));
    ASSERT_TRUE(game.Until([&] { return !game.Rocket()->Object().Child("Rocket")->Active(); }, 20));
    game.Get<player::IHealth>().Change(-1000, "Fall");
    game.Seconds(1);
    game.Screenshot("encounter-death");
    ASSERT_TRUE(game.Until([&] { return game.ended > 0; }, 15));
    EXPECT_EQ(1, game.ended);
    EXPECT_FALSE(app::BlockMechanicsService::IsBlocked(app::EMechanic::Move | app::EMechanic::Look));
}
