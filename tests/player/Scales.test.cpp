/*
 * Tests the scale on its own, without a game. Each case builds a scale from a data row, applies a
 * change made of type, goal and value, and reads the new value or the band events. The helper
 * gathers events in one string, and reading them empties it, so every check sees only what
 * happened since the last.
 */
#include "game/player/scales/CharacteristicScale.h"
#include "game/player/scales/CharacteristicsData.h"

#include <gtest/gtest.h>

using namespace player;
using enum EffectType;

namespace {

struct Scale : engine::Trackable {
    // Begin reports the band of the starting value at once, so the string isn't empty after
    // construction.
    explicit Scale(const CharacteristicData& row) : scale(row) {
        scale.Begin({this, [this](const std::string& event) { events += event + " "; }});
    }
    int After(EffectType type, int goal, int value) {
        scale.Change({type, goal, value, ""});
        return scale.Value();
    }
    std::string Events() { return std::exchange(events, ""); }
    std::string events;
    CharacteristicScale scale;
};

// The bands overlap from 15 to 20, which lets a test see which of the two wins.
CharacteristicData Hunger(int value) {
    return {"Hunger", value, false, false, {0, 100}, {{{0, 20}, "starvation"}, {{15, 100}, "norm"}}};
}

}  // namespace

TEST(Scales, MoveByTheRuleOfTheChange) {
    struct Case {
        int from;
        EffectType type;
        int goal, value, expected;
    };
    // A goal stops a change and never pulls the value back: up from 50 by 50 with goal 80 gives
    // 80, but with goal 40 it stays 50. A negative increment ignores its goal, so 40 less 30 is 10
    // even with goal 0.
    for (const auto& [from, type, goal, value, expected] : std::vector<Case>{{50, up, 80, 50, 80},
                                                                             {50, up, 40, 5, 50},
                                                                             {50, down, 0, 60, 0},
                                                                             {50, down, 60, 5, 50},
                                                                             {90, increment, 100, 30, 100},
                                                                             {40, increment, 0, 30, 40},
                                                                             {40, increment, 0, -30, 10},
                                                                             {50, to, 30, 20, 30},
                                                                             {50, to, 80, 20, 50},
                                                                             {90, maxLimit, -30, 0, 90}})
        EXPECT_EQ(expected, Scale(Hunger(from)).After(type, goal, value)) << engine::ToText(type) << " from " << from;

    Scale cut(Hunger(90));
    cut.After(maxLimit, -30, 0);
    EXPECT_EQ(70, cut.scale.Max());
    // The limit fell from 100 to 70 while the value stayed at 90. Adding 1 now brings it to 70.
    EXPECT_EQ(70, cut.After(increment, 100, 1)) << "only the next change cuts it";
    EXPECT_THROW(cut.After(static_cast<EffectType>(6), 0, 1), std::out_of_range);
}

TEST(Scales, TellTheBandThatTheyEnterOnce) {
    Scale hunger(Hunger(50));
    EXPECT_EQ("Hunger.norm.on ", hunger.Events());
    // 50 less 32 is 18, which lies in both bands. The new band is announced before the old one
    // ends, and the next step to 13 stays inside it and is silent.
    hunger.After(down, 0, 32);
    EXPECT_EQ("Hunger.starvation.on Hunger.norm.off ", hunger.Events()) << "of two that overlap the first one counts";
    hunger.After(down, 0, 5);
    EXPECT_EQ("", hunger.Events());
}

TEST(Scales, TheHoursGoRound) {
    auto hours = [](int from) {
        return Scale({"Time", from, false, true, {0, 24}, {{{20, 5}, "night"}, {{6, 19}, "day"}}});
    };
    // 24 counts as 0: 23 plus 2 gives 1, 23 plus 1 gives 0, and one back from 0 gives 23.
    for (const auto& [from, step, expected] : {std::tuple{23, 2, 1}, {23, 1, 0}, {0, -1, 23}})
        EXPECT_EQ(expected, hours(from).After(increment, 24, step)) << from;
    // Night runs from 20 to 5, so a band whose start is greater than its end has to match on both
    // sides of midnight.
    for (const auto& [hour, band] : {std::pair{23, "night"}, {2, "night"}, {12, "day"}})
        EXPECT_EQ(band, hours(hour).scale.CurrentState()->Name) << hour;
}
