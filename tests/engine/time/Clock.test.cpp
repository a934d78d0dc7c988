/*
 * Checks how one clock splits a frame's seconds into game time, which is capped and scaled, real
 * time, which is neither, and fixed steps that the caller takes in a loop until none is due. The
 * date tests convert ticks to calendar fields, text and Unix seconds and back.
 */
#include "engine/time/Clock.h"

#include "engine/core/Text.h"

#include <gtest/gtest.h>

#include <limits>

using namespace engine;

TEST(Clock, MovesEachKindOfTimeByItsOwnRule) {
    Clock clock;
    int steps = 0;
    auto frame = [&](double seconds) {
        clock.Advance(seconds);
        while (clock.TakeStep()) ++steps;
    };
    frame(0.05);
    EXPECT_EQ(2, steps);
    EXPECT_DOUBLE_EQ(0.04, clock.FixedTime());
    frame(5);  // a frame counts for at most 0.3 s of the game
    EXPECT_DOUBLE_EQ(0.35, clock.Game());
    EXPECT_DOUBLE_EQ(5.05, clock.Real());
    EXPECT_FLOAT_EQ(5, clock.RealDelta());
    clock.AdvanceFolded(100);
    EXPECT_DOUBLE_EQ(0.35, clock.Game());
    EXPECT_DOUBLE_EQ(105.05, clock.Real());
    EXPECT_EQ(2, clock.Frame());
    clock.SetScale(0);
    frame(0.1);
    EXPECT_DOUBLE_EQ(0.35, clock.Game());
    EXPECT_EQ(0, clock.Delta());
    // Real time has run for 0.05 + 5 + 100 + 0.1 = 105.15 s, and 0.15 s are 1,500,000 ticks of 100
    // ns; neither the cap nor the scale touches this count.
    EXPECT_EQ(105 * Clock::TicksPerSecond + 1'500'000, clock.UtcTicks());
}

TEST(Clock, NeverLosesTimeToRounding) {
    Clock clock;
    int steps = 0;
    for (int i = 0; i < 60 * 600; ++i) {
        clock.Advance(1.0 / 60);
        while (clock.TakeStep()) ++steps;
    }
    EXPECT_NEAR(600 / Clock::Step, steps, 1);
    // One frame is 166,666.67 ticks; cutting off the fraction each time would lose about 24,000
    // over the 36,000 frames.
    EXPECT_NEAR(600. * Clock::TicksPerSecond, clock.UtcTicks(), 10);
}

TEST(Date, TakesTicksApartAndPutsThemTogether) {
    const std::int64_t ticks = *Date::FromUnix(1'709'210'096) + 1'234'567;  // in a leap year
    const Date date = Date::Of(ticks);
    EXPECT_EQ((Date{2024, 2, 29, 12, 34, 56, 1'234'567}), date);
    EXPECT_EQ(ticks, date.Ticks());
    EXPECT_EQ(60, date.DayOfYear());
    EXPECT_EQ(4, date.DayOfWeek());
    EXPECT_EQ("2024-02-29_12-34-56 at 12:34 of 29.2.24",
              Format("{0:yyyy-MM-dd_HH-mm-ss} at {0:HH:mm} of {0:d.M.yy}", date));
    EXPECT_EQ(1'709'210'096, Date::ToUnix(ticks));
    EXPECT_EQ(621'355'968'000'000'000, Date::FromUnix(0));
    EXPECT_EQ(11'644'473'600, Date::SecondsSince1601(*Date::FromUnix(0)));
    // The first second of the year 10000. FromUnix refuses what is out of range, while Date::Of
    // below clamps it to the years 1 and 9999.
    EXPECT_EQ(std::nullopt, Date::FromUnix(253'402'300'800));
    EXPECT_EQ(std::nullopt, Date::FromUnix(std::numeric_limits<std::int64_t>::min()));
    EXPECT_EQ(9999, Date::Of(std::numeric_limits<std::int64_t>::max()).Year);
    EXPECT_EQ(1, Date::Of(-5).Year);
}
