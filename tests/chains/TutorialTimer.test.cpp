#include "game/app/statistics/StatisticsSignals.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>

TEST(TutorialTimer, CountsOnlyTheTimeInWhichTheGameWasThere) {
    engine::Play game({.Scene = "Game"});
    const auto happens = [&](const char* key) { game.Get<app::StatisticsAdd>().Fire(key, 1); };
    game.Frames(2);
    happens("chain.end.Barge");
    game.Seconds(10);
    game.Fold(100);
    game.Seconds(5);
    happens("end.quest.TakeOff");
    game.Seconds(5);
    game.Kill(), game.Start();
    game.Seconds(4);
    happens("end.quest.Landing"), happens("end.quest.Landing");
    EXPECT_TRUE(game.Logged(R"("takeoff":{"time":15,"sessions":2})"));
    EXPECT_TRUE(game.Logged(R"("landing":{"time":24,"sessions":1})"));
    EXPECT_EQ(1, std::ranges::count(game.Events(), "tutorial.time", &engine::LocalAnalytics::Event::Name));
}
