#include "engine/physics/Colliders.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/time/GameTimer.h"
#include "game/framework/storage/IDataService.h"
#include "game/gunfight/enemy/GunFightEnemyController.h"
#include "game/gunfight/enemy/GunFightEnemyControllerService.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/gunfight/player/GunFightMovement.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/gunfight/score/GunFightBestScoresManager.h"
#include "game/gunfight/score/GunFightScoreTable.h"
#include "game/gunfight/targets/Destroyables.h"
#include "game/gunfight/targets/GunFightTarget.h"
#include "game/player/health/DamageSignals.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace gunfight;

TEST(GunfightScore, EarnsAMedalByItsShare) {
    const OwnTables tables{{{"GunFightScoreTable", R"({ "_levels": [{ "Level": "A", "MaxScore": 1000 }], "_ranks": [
        { "Rank": 1, "ScoreFrom": 5, "ScoreTo": 12, "RankMedalName": "Tin" }, { "Rank": 2, "ScoreFrom": 13, "ScoreTo": 100, "RankMedalName": "Gold" }] })"}}};
    Play game({.Scene = "Map", .Content = tables});
    const auto& scores = game.Get<IGunFightBestScores>();
    const std::pair<int, const char*> cases[]{{0, ""},       {40, ""},       {50, "Tin"},   {125, "Tin"},
                                              {126, "Gold"}, {1000, "Gold"}, {1400, "Gold"}};
    for (const auto& [score, medal] : cases) EXPECT_EQ(medal, scores.GetMedalName("A", score)) << score;
}

TEST(GunfightCooldown, EndsWithItsTimerWhateverTheClockSays) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    auto& cooldowns = game.Get<StageCooldowns>();
    auto& timers = game.Get<app::GameTimer>();
    auto& store = game.Get<framework::IDataService>();
    EXPECT_EQ(0, cooldowns.Remaining(1));
    cooldowns.Start(1);
    const int first = store.GetInt("TimerIdForStage1");
    cooldowns.Start(1);
    EXPECT_NEAR(28'800, cooldowns.Remaining(1), 2);
    game.MoveDate(-100'000);
    EXPECT_LE(cooldowns.Remaining(1), 28'800) << "nobody waits longer than the whole time";

    game.MoveDate(28'810);
    game.Seconds(1);
    EXPECT_FALSE(store.Has("TimerIdForStage1"));
    const int other = timers.Start(9000, false, true);
    EXPECT_EQ(first, other) << "the number is used again";
    EXPECT_EQ(0, cooldowns.Remaining(1));
    cooldowns.Stop(1);
    EXPECT_GT(timers.GetRemainingTime(other), 8900) << "and its new owner keeps it";
}

TEST(GunfightEnemy, ShootsAsOftenAsHisLoopSaysAndOnceMoreAsHeDies) {
    const OwnTables tables{
        {{"GunFightEnemyData",
          R"({ "Values": [{ "Uid": "Tale_Gunman", "Damage": 7, "HitChance": 100, "MaxHealth": 50, "AimTime": 1, "UnderCoverTime": 5,
        "States": [{ "Type": "Peek" }, { "Type": "Attack", "RepeatAmount": 1 }, { "Type": "Hide" }, { "Type": "UnderCover" }] }] })"}}};
    for (const int frameRate : {30, 60}) {
        Play game({.Scene = "GunFightDemo", .FrameRate = frameRate, .Content = tables});
        auto& enemy = *game.Get<GunFightEnemyControllerService>().All().front();
        auto shots = game.Hear<app::DamageWithPosition>();
        enemy.Activate();
        game.Seconds(0.7);
        EXPECT_EQ(0u, shots->size()) << "he still runs to where he shoots";
        game.Seconds(6);
        EXPECT_EQ(2u, shots->size()) << "then he hides";
        EXPECT_NEAR(1, enemy.Model.BodyHeight, 0.1f);
        ASSERT_TRUE(game.Until([&] { return shots->size() == 3; }, 9)) << "and comes again";
        game.Seconds(0.4);
        enemy.ReceiveDamage(60);
        EXPECT_EQ(4u, shots->size());
        enemy.Activate();
        game.Seconds(8);
        EXPECT_EQ(4u, shots->size());
        EXPECT_FALSE(enemy.View.Object().Active()) << "he lies there for a while";
    }
}

TEST(GunfightMovement, GoesOnAfterAStopWithinAStop) {
    Play game({.Scene = "Loc_GunFight1"});
    game.Seconds(5);
    auto& body = game.Get<GunFightMovement>();
    const auto stop = [&](float seconds, int kills) {
        auto& trigger = game.GetWorld().Make("Stop").Add<GunFightTrigger>();
        trigger.Type = GunFightEventType::Stop;
        trigger.TimerStartAfterStopInSeconds = seconds;
        trigger.StopCountKilledEnemies = kills;
        auto& view = game.GetWorld().Make("View").GetTransform();
        view.SetPosition(body.GetTransform().Position() + Vector3{-9, 0, 2});
        trigger.StopViewPoint = &view;
        game.Get<GunFightEventSignal>().Fire(trigger);
    };
    const auto kill = [&] { game.Get<GunFightScoreEventSignal>().Fire(GunFightScoreEvent::KillEnemyLevel1, {}); };
    const Vector3 ahead = body.GetTransform().Forward();
    stop(10, 2), stop(10, 2);
    game.Seconds(2);
    EXPECT_GT(Angle(ahead, body.GetTransform().Forward()), 45) << "he looks where they come from";
    kill();
    game.Get<GunFightScoreEventSignal>().Fire(GunFightScoreEvent::Box, {});
    EXPECT_TRUE(body.IsStopped());
    kill();
    EXPECT_FALSE(body.IsStopped());
    game.Seconds(2);
    EXPECT_LT(Angle(ahead, body.GetTransform().Forward()), 15) << "and on he walks";

    stop(3, 2);
    game.Seconds(2.8);
    EXPECT_TRUE(body.IsStopped());
    game.Seconds(0.4);
    EXPECT_FALSE(body.IsStopped());
}

TEST(GunfightMovement, WalksThroughWhatBursts) {
    for (const char* name : {"GunFight/Crate", "GunFight/Barrel"}) {
        Play game({.Scene = "Loc_GunFight1"});
        game.Seconds(3.5);
        auto& body = game.Get<GunFightMovement>().GetTransform();
        const Vector3 place = body.Position() + body.Forward() * 3.f - Vector3{0, 0.35f, 0};
        const auto crate = game.GetWorld().Get<Resources>().Get<Template>(name);
        const Ref<SceneObject> made = &Instantiate(crate->Object(), {.Position = place});
        game.Seconds(3);
        EXPECT_FALSE(made->Get<GunFightTarget>()->Get<Collider>()->Running()) << name;
        EXPECT_GT(Dot(body.Position() - place, body.Forward()), 0.5f) << name << " doesn't hold him up";
        EXPECT_EQ(0, game.Get<IGunFightScore>().GetScore()) << "and pays nothing";
    }
}

TEST(GunfightTargets, LeaveTheirPiecesWhereTheyStood) {
    Play game({.Scene = "Loc_GunFight1"});
    game.Seconds(1);
    auto* barrel = game.GetWorld().Find<ObjectForDestroyComponent>();
    ASSERT_TRUE(barrel);
    const float height = barrel->GetTransform().Position().y;
    game.Get<GunFightTargetHitSignal>().Fire(*barrel->Get<GunFightTarget>());
    game.Seconds(1);
    EXPECT_TRUE(barrel->Object().Active());
    EXPECT_NEAR(height, barrel->GetTransform().Position().y, 0.1f);
}
