// What tests of the game rely on: a fault of the game is a fault of the test.

#include "tests/support/Play.h"

#include <gtest/gtest-spi.h>

using namespace engine;

TEST(Play, AnExceptionOfTheGameFailsTheTestUnlessItWasExpected) {
    Play game({.Scene = "Drift"});
    game.GetOutside().GetApp().Paused.Listen(&game, [](bool paused) {
        if (paused) throw std::runtime_error("the mast is broken");
    });
    EXPECT_NONFATAL_FAILURE(game.Fold(1), "the mast is broken");
    game.Expect("the mast");
    game.Fold(1);
    EXPECT_TRUE(game.Logged("the mast is broken"));
}

TEST(Play, TheDateMovesAloneAndGoesOnOverAStart) {
    Play game({.Scene = "Drift"});
    const Clock* clock = &game.GetWorld().GetClock();
    const auto date = clock->LocalTicks();
    game.MoveDate(-3600);
    EXPECT_EQ(date - 3600 * Clock::TicksPerSecond, clock->LocalTicks());
    EXPECT_EQ(0, clock->Game());
    game.Quit();
    game.Start();
    EXPECT_EQ(date - 3600 * Clock::TicksPerSecond, game.GetWorld().GetClock().LocalTicks());
}
