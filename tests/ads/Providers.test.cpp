// What the game ships with and doesn't use: full-screen adverts, and an advert module on the phone's own side.

#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/device/Reachability.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/time/Later.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/dormant/AdSDKListener.h"
#include "game/ads/dormant/AdSDKProviders.h"
#include "game/ads/dormant/AdSdk.h"
#include "game/ads/dormant/AndroidAnalytics.h"
#include "game/ads/dormant/MockProviders.h"
#include "game/ads/network/MediationListener.h"
#include "game/ads/network/MediationProvider.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;
using ads::Result;

namespace {

struct Told : Trackable {
    std::vector<Result> Answers;
    Callback<Result> Ask() {
        return {this, [this](Result result) { Answers.push_back(result); }};
    }
};

}  // namespace

TEST(Providers, AFullScreenAdvertCoversAndGoesOn) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    Told told;
    auto& adverts = game.Get<ads::AdvertiseShow>();
    ASSERT_TRUE(adverts.IsInterstitialReady());
    adverts.ShowInterstitial("craft", told.Ask());
    game.Seconds(1.2);
    EXPECT_TRUE(ads::AdvertiseShow::IsAdvertiseShowNow);
    game.Seconds(2);
    EXPECT_EQ(std::vector{Result::Success}, told.Answers);
    EXPECT_FALSE(ads::AdvertiseShow::IsAdvertiseShowNow);
}

TEST(Providers, LoadByThemselvesWhereTheyMay) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    ads::MediationVideoProvider video({game.Get<Adverts>(), game.Get<App>(), game.Get<Later>(),
                                       game.Get<Reachability>(), game.Get<ads::MediationListener>()},
                                      true);
    Told told;
    video.Preload(told.Ask());
    EXPECT_EQ(std::vector{Result::GlobalError}, told.Answers) << "nobody else may";
    for (const double pause : {15.6, 1 + 3.6}) {  // after the start, after each showing
        EXPECT_FALSE(video.IsReady());
        game.Seconds(pause);
        EXPECT_TRUE(video.IsReady());
        video.Show({}, "");
    }
}

TEST(Providers, ThePhonesOwnModuleAnswersEachShowing) {
    Play game({.Scene = "Map"});
    auto& listener = game.GetWorld().Make("Listener").Add<ads::AdSDKListener>();
    bool isShown = true;
    ads::AdSDKVideoProvider video(game.Get<Device>(), game.Get<Later>(), game.Get<Reachability>(), listener, false,
                                  [&] { return isShown; });
    const std::tuple<bool, const char*, Result> cases[]{
        {true, "REWARD", Result::Success}, {true, "", Result::Fail}, {false, "", Result::Fail}};
    for (const auto& [accepted, news, expected] : cases) {
        Told told;
        isShown = accepted;
        video.Preload({});
        listener.VIDEO("READY");
        video.Show(told.Ask(), "");
        if (*news) listener.VIDEO(news);
        game.Seconds(6);
        EXPECT_EQ(std::vector{expected}, told.Answers);
        listener.VIDEO("FAIL");
    }
    EXPECT_THROW(listener.VIDEO("NEWS"), std::logic_error);
}

TEST(Providers, TextsReachThePhoneWithEscapes) {
    Play game({.Scene = "Map"});
    ads::AndroidProvider(game.Get<Device>()).SendEventJson("box", {{"say \"x\"", {{"a", 1}}}});
    EXPECT_NE(std::string::npos, game.Get<Device>().Requests().back().Text.find(R"({"say \"x\"":{"a":1}})"));
}

TEST(Providers, ThePhonesOwnModuleCountsStarts) {
    Play game({.Scene = "Map"});
    auto& sdk = game.GetWorld().Make("Sdk").Add<ads::AdSdk>();
    sdk.Inject(game.Get<Device>(), game.Get<KeyValueStore>());
    game.Get<KeyValueStore>().Set("conversions", "2");
    sdk.Initialize();
    EXPECT_NE(std::string::npos, game.Get<Device>().Requests().back().Text.find("Conversion"));
    EXPECT_EQ("0", game.Get<KeyValueStore>().Get("conversions"));
    EXPECT_THROW(sdk.Initialize(), std::logic_error);
}

TEST(Providers, TheMockHasEveryAdvertThere) {
    Told told;
    ads::MockAdvertiseProvider().Show(told.Ask(), "test");
    EXPECT_EQ(std::vector{Result::Success}, told.Answers);
}
