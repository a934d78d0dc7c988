// When offers that last for a time come and go. The table is the test's own.

#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/offers/timeoffers/TimeOfferPurchaseService.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/offers/timeoffers/TimeOfferStates.h"
#include "game/shop/market/IAPsDataBase.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace offers;

namespace {

// Runs the time offers against a table of two rows and watches them come, run out, rest and sell
// out. Tell fires a statistics key, which is what starts an offer; Again kills the game, moves the
// date and starts it anew, so times and counts must come back from the save. Shown, First and Left
// read the result from TimeOfferSet. The last test leaves the fixture aside and checks the rows
// the game ships.
struct TimeOffers : testing::Test {
    TimeOffers() { game.Seconds(1); }
    void Tell(const char* key) {
        game.Get<app::StatisticsHappened>().Fire(key, 1);
        game.Frames(2);
    }
    // The date moves while nothing runs, so the seconds count as time away; a negative number sets
    // the clock back. IsLoaded is set by hand after the start, before the half second in which the
    // offers return.
    void Again(double seconds) {
        game.Frames(2), game.Kill();
        game.MoveDate(seconds);
        game.Start();
        app::AssetsBundlesState::IsLoaded = true;
        game.Seconds(0.5);
    }
    // A blank follows each Uid, so one offer reads "Once " and none reads "".
    std::string Shown() {  // "Once Twice"
        std::string all;
        for (const auto& each : game.Get<TimeOfferSet>().Offers()) all += each->Settings.Uid + " ";
        return all;
    }
    TimeOfferState& First() { return *game.Get<TimeOfferSet>().Offers().at(0); }
    int Left() { return static_cast<int>(*First().ObservableShowTime); }
    // Must stand before game, which is built from it: members are initialised in the order of
    // their declaration. "go" is in both rows, "walk" only in the first and "run" only in the
    // second, so a test can choose which one it wakes.
    const engine::OwnTables tables{{{"TimeOfferSettingsData", R"({"_offers": [
        { "Uid": "Once", "StartConditions": ["go", "walk"], "ShowTime": 3600, "Limit": 2, "UidShop": "Keys_small" },
        { "Uid": "Again", "StartConditions": ["run", "go"], "IsRepeatAllowed": true, "ShowTime": 100, "CooldownTime": 600, "Limit": 5, "UidShop": "Keys_small" }]})"}}};
    AfterStory game{{.Scene = "Game", .Content = tables}, {.Offers = true}};
};

}  // namespace

TEST_F(TimeOffers, RunOnWhileTheGameIsClosedAndRestAfterwards) {
    game.Get<app::BlockMechanicsService>().BlockWithoutSave(app::EMechanic::IdolSpawn);
    Tell("go");
    EXPECT_EQ("", Shown()) << "the first hour isn't over";
    game.Get<app::BlockMechanicsService>().Unblock(app::EMechanic::IdolSpawn);
    Tell("go");
    EXPECT_EQ("Once ", Shown()) << "the first that begins so";
    // 1000 frames of 0.0203 are 20.3 seconds, which leaves 3579.7 of 3600.
    for (int i = 0; i < 1000; ++i) game.Frame(0.0203);
    EXPECT_NEAR(3580, Left(), 2) << "a second is no whole number of frames";
    Again(980);
    EXPECT_EQ("Once ", Shown());
    EXPECT_NEAR(2600, Left(), 5);
    // The start now lies about 4000 seconds ahead. Counted plainly that would leave some 7600,
    // more than the whole ShowTime.
    Again(-5000);
    EXPECT_NEAR(3600, Left(), 5) << "a start that is still to come is now";
    Tell("run");
    EXPECT_EQ("Once Again ", Shown());
    EXPECT_EQ("Again", (*game.Get<TimeOfferSet>().CurrentOffer)->Settings.Uid);
    // One second past the ShowTime of 100 ends "Again", while "Once" has most of its hour left and
    // becomes the current offer once more.
    game.MoveDate(101);
    game.Seconds(1.2);
    EXPECT_EQ("Once ", Shown());
    EXPECT_EQ("Once", (*game.Get<TimeOfferSet>().CurrentOffer)->Settings.Uid);
    Tell("run");
    EXPECT_EQ("Once ", Shown()) << "it rests";
    game.MoveDate(601);
    Tell("run");
    EXPECT_EQ("Once Again ", Shown());
    // Longer than both ShowTimes. "walk" would start "Once", but that row has no IsRepeatAllowed.
    Again(4000);
    Tell("walk");
    EXPECT_EQ("", Shown()) << "once is once";
    EXPECT_TRUE(game.Get<TimeOfferStates>().HasOrHadOffer("Once"));
}

TEST_F(TimeOffers, AlsoRestWhenTheyWentWhileHeWasAway) {
    Tell("run");
    Again(200);
    Tell("run");
    EXPECT_EQ("", Shown());
    // It ended 100 seconds after its start, so 750 seconds after the start it has rested 650 of
    // 600. Counted from the return, it would have been only 550.
    Again(550);
    Tell("run");
    EXPECT_EQ("Again ", Shown());
}

TEST_F(TimeOffers, RestNoLongerWhenTheClockWasAhead) {
    Tell("run");
    game.MoveDate(101);
    game.Seconds(1.2);
    // The end of the offer now lies far ahead of the clock. The rest has to begin at this start
    // and be kept, or the 601 seconds up to the next start wouldn't use up the 600.
    Again(-100'000);
    Again(601);
    Tell("run");
    EXPECT_EQ("Again ", Shown()) << "the rest began with the first start, not with each";
}

TEST_F(TimeOffers, AreSoldAsOftenAsTheirLimitSays) {
    Tell("go");
    int bought = 0;
    const auto buy = [&] {
        // Taken once for both taps, so the second one meets the same offer and not whatever stands
        // first by then.
        const auto offer = game.Get<TimeOfferSet>().Offers().at(0);
        for (int i = 0; i < 2; ++i)  // a second tap is deaf
            game.Get<TimeOfferPurchaseService>().BuyOffer(offer, {&game, [&] { ++bought; }});
        game.Seconds(1);
    };
    buy();
    EXPECT_EQ(1, bought);
    EXPECT_EQ(1, *First().ObservableLimit);
    // No time passes here, so whatever changes comes from the saved count: the second sale uses up
    // the limit of 2, and the offer stays away after another start.
    Again(0);
    buy();
    EXPECT_EQ(2, bought);
    EXPECT_EQ("", Shown());
    Again(0);
    EXPECT_EQ("", Shown());
}

// What the game ships: each offer sells something that fits its card, and begins with more than one single event.
TEST(TimeOfferTables, EachOfferCanBeShownAndSold) {
    AfterStory game;
    for (const TimeOfferSettings& row : game.Get<TimeOfferSettingsData>().Offers()) {
        EXPECT_FALSE(row.StartConditions.empty()) << row.Uid;
        // The product is zero as soon as one of the two is, so one check covers both.
        EXPECT_LT(0, row.ShowTime * row.Limit) << row.Uid;
        if (row.UidShop == "ProVersion") continue;
        const auto& products = game.Get<shop::IAPsDataBase>();
        ASSERT_TRUE(products.CheckUid(row.UidShop)) << row.UidShop;
        const std::size_t things = products.Get(row.UidShop).Rewards.size();
        EXPECT_TRUE(things == 1 || things == 3 || things == 6) << row.Uid << ": its card has no room for " << things;
    }
}
