#include "game/ads/adverts/AdvertiseShow.h"

#include "engine/device/Adverts.h"
#include "game/ads/network/AdvertiseManager.h"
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
        {{.Adverts = AdvertOutcome::Unavailable}, Result::Fail},
        {{.Adverts = AdvertOutcome::Failed}, Result::Fail},
        {{.Adverts = AdvertOutcome::Silent}, Result::Fail},
    };
    for (const auto& each : cases) {
        Play game({.Scene = "Map", .Services = each.Services});
        auto& adverts = game.Get<ads::AdvertiseShow>();
        std::vector<Result> answers, ofEarlier;
        adverts.ShowVideo("box", {&game, [&](Result result) { ofEarlier.push_back(result); }});
        adverts.ShowVideo("box", {&game, [&](Result result) { answers.push_back(result); }});
        game.MoveDate(-3600);
        game.Seconds(12);
        EXPECT_EQ(std::vector{each.Expected}, answers);
        EXPECT_EQ(1u, ofEarlier.size());
        EXPECT_FALSE(ads::AdvertiseShow::IsAdvertiseShowNow);
    }
}

TEST(AdvertiseShow, WhatAVideoTellsLateCountsForNoOther) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    std::vector<Result> answers;
    const auto ask = [&] {
        game.Get<ads::AdvertiseShow>().ShowVideo("box", {&game, [&](Result result) { answers.push_back(result); }});
    };
    auto& outcome = game.GetOutside().GetStandIns().Adverts;
    auto& network = game.Get<Adverts>();
    outcome = AdvertOutcome::Silent;
    ask();
    game.Seconds(7);
    outcome = AdvertOutcome::Watched;
    game.Seconds(31);  // a load that was never answered holds up the next one no longer
    ask();
    game.Seconds(1);
    outcome = AdvertOutcome::Silent;
    game.Seconds(0.2);
    network.Rewarded.Fire(1), network.Closed.Fire(1);
    EXPECT_EQ(std::vector{Result::Fail}, answers);
    game.Seconds(3);
    EXPECT_EQ((std::vector{Result::Fail, Result::Success}), answers);
}

// The reward was told, and then nothing more.
TEST(AdvertiseShow, ARewardCountsWithoutAClosing) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    game.GetOutside().GetStandIns().Adverts = AdvertOutcome::Silent;
    std::vector<Result> answers;
    game.Get<ads::AdvertiseShow>().ShowVideo("box", {&game, [&](Result result) { answers.push_back(result); }});
    game.Get<Adverts>().Opened.Fire(1), game.Get<Adverts>().Rewarded.Fire(1);
    game.Seconds(7);
    EXPECT_EQ(std::vector{Result::Success}, answers);
}

// Buttons that wait for a video appear as soon as there is one, whoever asked while another load was awaited.
TEST(AdvertiseShow, LooksForAVideoUntilOneComes) {
    Play game({.Scene = "Map", .Services = {.Adverts = AdvertOutcome::Silent}});
    auto& adverts = game.Get<ads::AdvertiseShow>();
    adverts.ShowVideo("box", engine::Callback<>());
    game.Seconds(32);
    EXPECT_FALSE(adverts.IsVideoReady());
    game.GetOutside().GetStandIns().Adverts = AdvertOutcome::Watched;
    game.Seconds(31);
    EXPECT_TRUE(adverts.IsVideoReady());
}

TEST(AdvertiseShow, WhatIsLoadedDuringAVideoStaysLoaded) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    ads::IAdvertiseProvider& video = game.Get<ads::AdvertiseManager>().Controller.Video();
    std::vector<Result> answers;
    video.Show({&game, [&](Result result) { answers.push_back(result); }}, "");
    video.Preload({});
    game.Seconds(10);
    EXPECT_EQ(std::vector{Result::Success}, answers);
    EXPECT_TRUE(video.IsReady());
}
