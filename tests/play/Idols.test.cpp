// Clay idols, found and bought, by touches: build/play/idols-*.png.

#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Routine.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/arms/ArmsUtil.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/loot/nodes/IdolComponentMarker.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointsState.h"
#include "game/offers/idols/CollectIdols.h"
#include "game/offers/idols/IdolCollectState.h"
#include "game/offers/idols/IdolOpenService.h"
#include "game/offers/idols/RefreshIdols.h"
#include "game/offers/idols/dormant/OnlyWindowsCollector.h"
#include "game/player/health/DamageSignals.h"
#include "game/shop/bank/BankDoor.h"
#include "game/ui/windows/BackSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <set>

using namespace offers;

namespace {

struct Collector : AfterStory {
    using AfterStory::AfterStory;
    std::vector<loot::IdolComponentMarker*> Lying() { return GetWorld().FindAll<loot::IdolComponentMarker>(); }
    void StandBefore(const loot::IdolComponentMarker& idol) {
        const engine::Vector3 place = idol.GetTransform().Position();
        Player().SetPosition(place + engine::Vector3{1.1f, 1.0f, -1.1f});
        Player().ForceRotateTo(place + engine::Vector3::Up() * 0.1f);
        Seconds(0.6);
    }
    void Restart(const std::string& place) {
        Frames(1), Kill(), Start(), Frames(1);
        ASSERT_TRUE(
            Until([] { return world::MapLocationManager::IsFullyLoaded && !world::MapLocationManager::IsLoading; }, 5));
        Seconds(1);
        if (!world::RecallManager::OnSurface) GoDown(place);
    }
    void CloseWindow() {
        ASSERT_TRUE(Until([&] { return IsOpen("IdolOpenWindow/Ok"); }, 8));
        Seconds(2.2);
        Finger().Tap(At("IdolOpenWindow/Ok"));
        Seconds(0.3);
    }
    bool CanWalk() {
        const engine::Vector3 before = Player().Position();
        WalkAhead(0.5);
        Frames(2);
        return engine::Distance(before, Player().Position()) > 0.3f;
    }
};

}  // namespace

TEST(Idols, OneIsFoundHeldAndPays) {
    Collector game;
    game.Seconds(1);
    game.GoDown("Loc_Start");
    ASSERT_EQ(5u, game.Lying().size());
    const std::string uid = game.Lying().front()->Uid;
    const auto heard = game.Hear<app::StatisticsAdd>();
    game.StandBefore(*game.Lying().front());
    game.Screenshot("idols-seen");
    game.Finger().Tap(engine::Vector2{640, 360});
    game.Seconds(2.4);
    game.Screenshot("idols-held");
    game.PressBack();
    game.Finger().Tap(engine::Vector2{1160, 605});  // where the fist's button was
    EXPECT_FALSE(game.CanWalk()) << "his hands are busy";
    EXPECT_EQ(uid, game.GetWorld().Find<actions::ArmsDrawer>()->CurrentName());
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("IdolOpenWindow"); }, 5));
    game.Seconds(2.5);
    game.Screenshots("idols-opened");
    game.PressKey("E");
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("IdolOpenWindow"));
    EXPECT_TRUE(game.CanWalk());
    for (const std::string& key : {"pickup.idol." + uid, std::string("pickup.idol.any"), std::string("idol.today.1")})
        EXPECT_EQ(1, std::ranges::count(*heard, std::tuple(key, 1.0))) << key;

    // The others lie where they lay, and the next day all do.
    const auto uids = [&] {
        std::set<std::string> all;
        for (const auto* each : game.Lying()) all.insert(each->Uid);
        return all;
    };
    const std::set<std::string> left = uids();
    EXPECT_EQ(4u, left.size());
    game.Restart("Loc_Start");
    EXPECT_EQ(left, uids());
    game.Get<RefreshIdols>().Fire();
    game.Frames(2);
    EXPECT_EQ(5u, game.Lying().size());
    EXPECT_EQ(0, game.Get<IdolCollectState>().CollectedCount());
}

// Their day begins at noon, for whoever plays then or later.
TEST(Idols, ComeAgainForWhoPlaysOnlyInTheMornings) {
    Collector game;
    constexpr double hour = 60 * 60;
    game.Seconds(1);
    const auto visit = [&](double hoursLater) {
        game.MoveDate(hoursLater * hour);
        game.Restart("Loc_Start");
        game.Seconds(1);
        return game.Get<IdolCollectState>().CollectedCount();
    };
    game.GoDown("Loc_Start");
    game.StandBefore(*game.Lying().front());
    game.Finger().Tap(engine::Vector2{640, 360});
    game.CloseWindow();
    EXPECT_EQ(1, visit(11)) << "in the morning it is still that day";
    EXPECT_EQ(0, visit(24));
}

// Whoever kills the game while he holds one finds it paid, once, and can walk.
TEST(Idols, WhatIsHandedOverIsPaidAtOnceAndShownOneAfterTheOther) {
    const engine::OwnTables otherGroup{
        {{"AbTestSetting", R"({"_tests": [{ "Name": "IdolOpenTest", "DefaultGroup": "IdolOpenOneAnimation" }]})"}}};
    for (const bool isAllAtOnce : {false, true}) {
        Collector game({.Scene = "Game", .Content = isAllAtOnce ? std::string(otherGroup) : ""});
        game.Seconds(1);
        game.FillBackpack();
        game.Get<shop::BankDoor>().Open("Daily");
        game.Seconds(0.5);
        int completed = 0;
        const auto count = [&] { ++completed; };
        game.Get<CollectIdols>().Fire(
            {{"IdolOtter", "IdolDuck", "IdolDuck", "IdolBeaver", "IdolTrout", "IdolTurtle"}, {&game, count}});
        game.Get<CollectIdols>().Fire({{"IdolHeron"}, {&game, count}});
        game.Get<CollectIdols>().Fire({{}, {&game, count}});
        EXPECT_EQ(1, completed) << "nothing to see";
        game.Frames(2);
        const auto paid = game.Everything();
        for (int i = 0; i < 7; ++i) {
            if (i == 0) game.Seconds(2.6), game.Screenshot(isAllAtOnce ? "idols-together" : "idols-first");
            game.CloseWindow();
            if (i == 0) game.Screenshot("idols-full");
            // What found no room lies in the mail, and he is told. Whoever closes that window, it goes on.
            if (!game.Until([&] { return game.IsOpen("AdvancedShopPurchasePopup"); }, 0.5)) continue;
            i % 2 ? game.PressBack() : game.Get<ui::OnBackFull>().Fire();
        }
        ASSERT_TRUE(game.Until([&] { return completed == 3; }, 5)) << completed;
        EXPECT_EQ(paid, game.Everything());
        EXPECT_TRUE(game.CanWalk());

        game.Get<CollectIdols>().Fire({{"IdolDuck"}, {}});
        game.Frames(1);
        const auto levels = [&] { return game.Get<IdolOpenService>().Open("IdolDuck").CurrentRelationShipLvl; };
        game.Kill(), game.Start(), game.Seconds(2);
        EXPECT_EQ(4, levels());
        EXPECT_TRUE(game.CanWalk());
    }
}

// Nothing else brings back the window in which he chooses how to go on.
TEST(Idols, WaitUntilTheDeadHaveRisen) {
    for (const bool isFalling : {true, false}) {
        Collector game;
        game.Seconds(1);
        const auto pay = [&] { game.Get<CollectIdols>().Fire({{"IdolDuck"}, {}}); };
        game.Get<app::Damage>().Fire(false, "Fall", 10'000);
        if (isFalling) game.Seconds(0.5), pay();
        ASSERT_TRUE(game.Until([&] { return game.IsOpen("StatisticsWindow2/Free/Go"); }, 15));
        if (!isFalling) pay();
        game.Seconds(2);
        game.Tap("StatisticsWindow2/Free/Go", 3);
        if (game.IsOpen("VideoToRefill")) game.PressBack();
        game.CloseWindow();
        EXPECT_TRUE(game.CanWalk());
    }
}

TEST(Idols, TheBestFriendPaysMost) {
    Collector game;
    game.Seconds(1);
    for (int i = 0; i < 6; ++i) game.Get<IdolOpenService>().Open("IdolBeaver");
    game.Get<CollectIdols>().Fire({{"IdolBeaver"}, {}});
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("IdolOpenWindow"); }, 8));
    game.Seconds(2.5);
    game.Screenshot("idols-friend");
    game.CloseWindow();
    if (game.Until([&] { return game.IsOpen("AdvancedShopPurchasePopup"); }, 0.5)) game.PressBack();
    game.Seconds(0.5);
    EXPECT_TRUE(game.CanWalk());
}

TEST(Idols, CanBeShownWithoutHands) {
    Collector game;
    game.Seconds(1);
    const auto heard = game.Hear<app::StatisticsAdd>();
    int completed = 0;
    auto& collector = game.Get<OnlyWindowsCollector>();
    collector.Collect({"IdolDuck", "IdolFrog"}, {&game, [&] { ++completed; }});
    game.CloseWindow();
    EXPECT_EQ(0, completed);
    game.CloseWindow();
    EXPECT_EQ(1, completed);
    EXPECT_EQ(1, std::ranges::count(*heard, std::tuple(std::string("pickup.idol.any"), 1.0)));
    collector.Collect({}, {&game, [&] { ++completed; }});
    EXPECT_EQ(2, completed);
}

TEST(Idols, HandsThatCantHoldOneHoldNobodyUp) {
    Collector game;
    game.Seconds(1);
    auto& arms = *game.GetWorld().Find<actions::ArmsDrawer>();
    const auto secondsOf = [&](const std::string& idol, const std::function<void()>& meanwhile) {
        const engine::Handle use =
            game.GetWorld().Get<engine::Routines>().Start(&game, actions::ArmsUtil::UseIdol(arms, idol, 1));
        const double start = game.GetWorld().GetClock().Game();
        game.Seconds(0.3);
        meanwhile();
        EXPECT_TRUE(game.Until([&] { return !use.Alive(); }, 10));
        return game.GetWorld().GetClock().Game() - start;
    };
    EXPECT_LT(2, secondsOf("IdolFrog", [] {}));
    EXPECT_GT(0.5, secondsOf("NobodyKnowsIt", [] {}));
    EXPECT_GT(0.5, secondsOf("IdolFrog", [&] { arms.PlayRopeClimbAnimation(); })) << "he climbs";
    EXPECT_GT(0.5, secondsOf("IdolFrog", [] {})) << "he still does";
    arms.EndClimb();
    EXPECT_GT(0.5, secondsOf("IdolFrog", [&] { arms.Disable(), arms.Draw("BigAxe"); })) << "something else came";
}

TEST(Idols, AFigureOfTheStoryBecomesOne) {
    Collector game;
    game.Seconds(1);
    game.GoDown("Loc_Base");
    const auto figures = [&] {
        return std::ranges::count_if(game.Lying(), [](auto* each) { return each->Object().Name() == "Figure_House"; });
    };
    EXPECT_EQ(0, figures());
    const auto isToldOf = [&] {  // a card says what it waits for; old saves haven't heard of it
        game.Get<markers::InteractivePointsState>().TryGetPointByUid("Figure_House")->ShowCounter = 0;
        game.Get<app::StatisticsAdd>().Fire("location.enter.Loc_Base", 1), game.Frames(2);
        return game.At("Idols/Figure_House").GetBelow<markers::InteractivePointComponent>() != nullptr;
    };
    EXPECT_TRUE(isToldOf());
    game.Get<app::StatisticsAdd>().Fire("end.quest.RepairHouse", 1);
    ASSERT_EQ(1, figures());
    game.Restart("Loc_Base");
    ASSERT_EQ(1, figures());
    EXPECT_FALSE(isToldOf());
    game.StandBefore(*game.At("Idols/Figure_House").Get<loot::IdolComponentMarker>());
    game.Screenshot("idols-figure");
    game.Finger().Tap(engine::Vector2{640, 360});
    game.CloseWindow();
    EXPECT_FALSE(game.IsOpen("Idols/Figure_House"));
    game.Restart("Loc_Base");
    EXPECT_FALSE(game.IsOpen("Idols/Figure_House")) << "he has it";
    game.Get<app::StatisticsHappened>().Fire("end.quest.RepairHouse", 1);
    EXPECT_TRUE(game.IsOpen("Idols/Figure_House")) << "it comes back with its key";
}
