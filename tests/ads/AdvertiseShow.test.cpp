#include "game/ads/adverts/AdvertiseShow.h"

#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;
using ads::Result;

TEST(AdvertiseShow, AnswersEachRequestOnce) {
    const struct {
        StandIns Services;
        Result Expected;
    } cases[]{
        {{}, Result::Success},
        {{.Reachable = false}, Result::NoInternet},
        {{.Adverts = AdvertOutcome::ClosedEarly}, Result::Close},
        {{.Adverts = AdvertOutcome::Unavailable}, Result::NoAdvertise},
        {{.Adverts = AdvertOutcome::Failed}, Result::Fail},
    };
    for (const auto& each : cases) {
        Play game({.Scene = "Map", .Services = each.Services});
        auto& adverts = game.Get<ads::AdvertiseShow>();
        std::vector<Result> answers, ofEarlier;
        adverts.ShowVideo("box", {&game, [&](Result result) { ofEarlier.push_back(result); }});
        adverts.ShowVideo("box", {&game, [&](Result result) { answers.push_back(result); }});
        game.Seconds(10);
        EXPECT_EQ(std::vector{each.Expected}, answers);
        EXPECT_EQ(1u, ofEarlier.size());
        EXPECT_FALSE(ads::AdvertiseShow::IsAdvertiseShowNow);
    }
}
