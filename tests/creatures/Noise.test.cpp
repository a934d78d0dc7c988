#include "game/creatures/noise/NoiseManager.h"

#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/body/StealthManager.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/building/ground/BonfireManager.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace creatures;

namespace {

struct Loud : AfterStory {
    Loud() : AfterStory({.Scene = "Game"}, {.Burrower = true}) {
        WaitForRaft();
        GoDown();
        Seconds(0.5);
    }
    NoiseManager& Noise() { return Get<NoiseManager>(); }
    void Make(actions::NoiseType type, int times = 1) {
        for (int i = 0; i < times; ++i) Get<actions::NoiseHappened>().Fire(type);
    }
    float Heard(actions::NoiseType type) {  // of one such event
        Get<AnxietyDrop>().Fire(0);
        Make(type);
        Seconds(0.3);
        return Noise().Noise();
    }
};

}  // namespace

TEST(Noise, CountsByWhereAndHowHeMakesIt) {
    Loud game;
    EXPECT_FLOAT_EQ(5, game.Heard(actions::NoiseType::ShootRifle));
    EXPECT_FLOAT_EQ(0.5f, game.Heard(actions::NoiseType::Jump));
    actions::StealthManager::IsStealth = true;
    EXPECT_FLOAT_EQ(5, game.Heard(actions::NoiseType::ShootRifle)) << "a shot is a shot";
    EXPECT_FLOAT_EQ(0.25f, game.Heard(actions::NoiseType::Jump));
    actions::StealthManager::IsStealth = false;

    game.Get<AnxietyDrop>().Fire(0);
    for (int i = 0; i < 120; ++i) game.Make(actions::NoiseType::Bait), game.Frames(1);
    EXPECT_NEAR(2, game.Noise().Noise(), 0.1f) << "a bait counts by the second, not by the frame";

    game.Get<app::BlockMechanicsService>().BlockWithoutSave(app::EMechanic::Noise);
    EXPECT_EQ(0, game.Heard(actions::NoiseType::ShootRifle));
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(1);
    EXPECT_EQ(0, game.Heard(actions::NoiseType::ShootRifle));
}

TEST(Noise, FullItFrightensAndAKillCalmsAll) {
    Loud game;
    const auto full = game.Hear<AnxietyMax>();
    game.Make(actions::NoiseType::ShootRifle, 30);
    double seconds = 0;
    for (; full->empty() && seconds < 40; seconds += 0.5) {
        game.Make(actions::NoiseType::Jump);
        game.Seconds(0.5);
    }
    EXPECT_NEAR(22.5, seconds, 1) << "2.5 until the ring is full, then 20";
    ASSERT_EQ(1u, full->size());
    EXPECT_EQ(100, game.Noise().Anxiety());

    // Now nothing counts for as long as it says, however loud; the portal doesn't end that.
    game.Get<AnxietyDrop>().Fire(20);
    game.Get<AnxietyDrop>().Fire(0);
    game.Make(actions::NoiseType::ShootRifle, 30);
    game.Seconds(19);
    EXPECT_EQ(0, game.Noise().Noise());
    EXPECT_EQ(0, game.Noise().Anxiety());
    game.Seconds(2);
    EXPECT_EQ(0, game.Noise().Noise()) << "nor is it remembered";
    EXPECT_FLOAT_EQ(5, game.Heard(actions::NoiseType::ShootRifle));
}

TEST(Noise, StandsStillWithTheFight) {
    Loud game;
    game.Make(actions::NoiseType::ShootRifle, 10);
    game.Seconds(3);
    const double now = game.Get<FightPause>().Now();
    game.Get<ui::Pause>().Fire(true);
    game.Seconds(30);
    EXPECT_EQ(now, game.Get<FightPause>().Now());
    EXPECT_FLOAT_EQ(50, game.Noise().Noise());
    game.Get<ui::Pause>().Fire(false);
    game.Seconds(7);
    EXPECT_NEAR(25, game.Noise().Noise(), 1) << "5 seconds of quiet, then 5 a second";
}

// It ran back by a rounding error as a window closed, and the game ended at a step of less than nothing.
TEST(Noise, NeverHearsTimeRunBack) {
    engine::Clock clock;
    ui::Pause pause;
    ui::PauseSettings settings;
    const FightPause fight(pause, settings, clock);
    double last = 0;
    for (int frame = 0; frame < 2000; ++frame) {
        clock.Advance(1 / 60.0);
        if (frame % 5 == 0) pause.Fire(frame % 2 == 0);
        ASSERT_LE(last, fight.Now()) << frame;
        last = fight.Now();
    }
    EXPECT_NEAR(1000 / 60.0, last, 0.1);
}

// On open sand fear never fades; a fire takes it away.
TEST(Noise, FearFallsOnlyInAGoodPlace) {
    Loud game;
    game.Make(actions::NoiseType::ShootRifle, 30);
    game.Seconds(2.6);
    game.Until([&] { return game.Make(actions::NoiseType::Jump), game.Noise().Anxiety() > 40; });
    const float before = game.Noise().Anxiety();
    game.Seconds(40);
    EXPECT_GE(game.Noise().Anxiety(), before);
    EXPECT_FLOAT_EQ(game.Noise().Anxiety(), game.Noise().Noise()) << "noise never lies below it";
    for (int i = 0; i < 60 * 40; ++i) building::BonfireManager::PlayerInMonsterProtectCircle = true, game.Frames(1);
    EXPECT_EQ(0, game.Noise().Anxiety());
}
