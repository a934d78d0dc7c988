// Countdowns run in real time: through other scenes, while the game is folded away, and while it is closed.

#include "engine/scene/Scenes.h"
#include "game/app/startup/Loading.h"
#include "game/app/time/EndGameTimer.h"
#include "game/app/time/GameTimer.h"
#include "game/framework/time/TimeProviders.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using app::GameTimer;

TEST(Timers, RunOnWithoutThePlayerAndRingWhereTheyBelong) {
    engine::Play game({.Scene = "Game"});
    game.Seconds(1);
    auto ended = game.Hear<app::EndGameTimer>();
    auto taken = [&] { return std::exchange(*ended, {}); };
    using Ids = std::vector<std::tuple<int>>;
    auto go = [&](const std::string& scene) {
        game.Get<app::Loading>().LoadScene(scene);
        return game.Until([&] { return game.GetWorld().Get<engine::Scenes>().Active().Name() == scene; });
    };

    GameTimer& timers = game.Get<GameTimer>();
    const int station = timers.Start(5, false, false), shop = timers.Start(5, false, true);
    ASSERT_TRUE(go("Map"));
    game.Seconds(10);
    EXPECT_EQ(Ids{shop}, taken());
    EXPECT_LT(timers.GetRemainingTime(station), 0);
    ASSERT_TRUE(go("Game"));
    game.Frames(2);
    EXPECT_EQ(Ids{station}, taken());

    const int cooldown = timers.StartWithoutSave(3600, true, false), offer = timers.Start(3600, false, true);
    game.Fold(3000);
    game.Frames(1);
    EXPECT_EQ(Ids{}, taken());
    EXPECT_NEAR(600, timers.GetRemainingTime(offer), 1);
    game.MoveDate(86'400);
    game.Kill();
    game.Start();
    ended = game.Hear<app::EndGameTimer>();
    game.Seconds(1);
    EXPECT_EQ(Ids{offer}, taken());
    EXPECT_FALSE(game.Get<GameTimer>().GetTimer(cooldown));
    EXPECT_NEAR(86'400, game.Get<framework::TimeExit>().GetSecondAfterExit(), 2);
}
