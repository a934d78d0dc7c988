// Buttons that say "for a video", by touches: the cover, what was promised, and what comes when there is no video.

#include "engine/audio/Audio.h"
#include "engine/device/Reachability.h"
#include "engine/render/Window.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/adverts/AdvertiseSplash.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/app/startup/Loading.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/chains/hints/UsefulHintsShow.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/money/coins/ICoins.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Viewer : AfterStory {
    // The default wait lets a window open before the next tap. Tests that want to see the cover
    // pass a shorter one, as it is gone soon after.
    void Tap(std::string_view path, double then = 0.6) { Finger().Tap(At(path)), Seconds(then); }
    AdvertOutcome& Network() { return GetOutside().GetStandIns().Adverts; }
    bool IsCovered() { return GetWorld().Find<ads::AdvertiseSplash>() != nullptr; }
    // Read from the saved data, so it also tells after a restart whether the view was counted.
    int Watched() { return Get<framework::IDataService>().GetInt("save.show.video.5"); }
    void InBothShapes(const std::string& name) {
        Frames(2);
        Screenshots(name);
    }
    // Nothing holds him up any more.
    void ExpectFree() {
        // The cover, the flag and the paused sound are checked before the windows are closed, so
        // that closing them can't hide a leftover. One window still counts as open after
        // CloseAllWindows, and a clock scale of 1 means that time runs at its normal pace.
        EXPECT_FALSE(IsCovered());
        EXPECT_FALSE(ads::AdvertiseShow::IsAdvertiseShowNow);
        EXPECT_FALSE(GetWorld().Get<Audio>().Paused());
        Get<ui::WindowsController>().CloseAllWindows();
        Seconds(1);
        EXPECT_EQ(1, Get<ui::WindowsController>().OpenWindows());
        EXPECT_EQ(1, GetWorld().GetClock().Scale());
    }
};

// Open has to end with Path on the screen. Have is read before the tap and after the video; the
// tests compare the two numbers, so its unit doesn't matter as long as the reward makes it grow.
struct VideoButton {
    const char* Name;
    std::function<void(Viewer&)> Open;  // until it is there
    const char* Path;
    std::function<int(Viewer&)> Have;  // more of it afterwards
};
const VideoButton buttons[]{
    {"station",
     [](Viewer& game) {
         // The one empty bottle goes into the catcher's recipe. Hurry then opens the popup with
         // the video, and the reward shows as a finished piece to take: 0 before, 1 after.
         game.Give("EmptyBottle");
         game.Get<app::InteractWithBuilding>().Fire(game.Place("RainCatcher", {0, 0.8f, 3}));
         game.Seconds(0.6);
         game.Tap("StationUpgradableRecipes/List/Content/Level/Recipes/1");
         game.Tap("SequenceStation/Recipe/Buttons/Cook");
         game.Tap("SequenceStation/Hurry");
     },
     "SpeedUpPopup/Main/Buttons/Video", [](Viewer& game) { return game.IsOpen("SequenceStation/Take1/On") ? 1 : 0; }},
    {"craft",
     [](Viewer& game) {
         // Takes exactly as many rubies as he has, so none are left to pay for the craft.
         game.Get<money::dublon::Subtract>().Fire(game.Get<money::ICoins>().GetRuby(), {}, {}, "test");
         game.Seconds(1);
         game.Tap("UIControll/Crafting");
         auto& recipes = *game.GetWorld().Find<craft::CraftRecipesPanel>();
         // The slot is dereferenced below without a check, so the list is scrolled to the recipe
         // and given time first.
         recipes.ScrollToRecipe("PickAxe");
         game.Seconds(0.4);
         game.Finger().Tap(recipes.TryGetSlot("PickAxe")->Object());
         game.Seconds(0.4);
     },
     "CraftStudiedInfoPanel/Buttons/Video", [](Viewer& game) { return game.Everything()["PickAxe"]; }},
    {"strength",
     [](Viewer& game) {
         // Without something spent there would be nothing to fill up, and Have couldn't grow.
         game.Get<craft::ICraftStaminaManager>().Spend(20);
         game.Tap("UIControll/Settings");
         game.Tap("Dashboard/Main/Blocks/Stamina");
     },
     "Dashboard/Main/StaminaUp/Video",
     [](Viewer& game) { return game.Get<craft::ICraftStaminaManager>().GetCurrent(); }},
    {"hint",
     [](Viewer& game) { game.Get<chains::UsefulHintsShow>().Fire(chains::UsefulHintsType::Log), game.Seconds(0.7); },
     "UsefulHints/Log/UsefulWays/Video", [](Viewer& game) { return game.Has("Log"); }},
    {"death",
     [](Viewer& game) {
         auto& tests = game.Get<app::AbTestManager>();
         tests.Init();
         // The popup belongs to one group of this test. NextTest moves on from group to group,
         // three times at most, and stops as soon as the right one is reached; this has to happen
         // before the blow.
         for (int i = 0; i < 3 && tests.GetGroupForTest("PlayerDeathTest") != app::AbTestGroupName::NearDeathShow; ++i)
             tests.NextTest("PlayerDeathTest");
         // Meant to be far more than his health, so that one blow brings the popup. Have then
         // reads the health he is given back.
         game.Get<app::Damage>().Fire(false, "Wolf", 1000);
         game.Seconds(1);
     },
     "NearDeathPopup/Main/Ways/Video",
     [](Viewer& game) { return static_cast<int>(game.Get<player::IHealth>().GetCurrent()); }}};

struct Videos : testing::TestWithParam<VideoButton> {};
// The prefix is empty, and Name becomes part of the test's name: it has to be unique and may hold
// only letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(, Videos, testing::ValuesIn(buttons), [](const auto& each) { return each.param.Name; });

}  // namespace

TEST_P(Videos, GiveWhatTheButtonPromised) {
    const VideoButton& button = GetParam();
    Viewer game;
    game.WaitForRaft();
    button.Open(game);
    const int had = button.Have(game);
    // Short enough to find the cover still up.
    game.Tap(button.Path, 0.3);
    ASSERT_TRUE(game.IsCovered());
    // Pressing back under the cover must not cost him the reward: it is still expected below, and
    // counted once.
    game.PressBack();
    game.InBothShapes("advert-" + std::string(button.Name));
    ASSERT_TRUE(game.Until([&] { return !game.IsCovered(); }, 3));
    game.Seconds(1);
    game.Screenshot("advert-after-" + std::string(button.Name));
    EXPECT_LT(had, button.Have(game));
    EXPECT_EQ(1, game.Watched());
    game.ExpectFree();
}

TEST_P(Videos, NeverHoldHimUp) {
    const VideoButton& button = GetParam();
    // Reachable and Folds have defaults, so most rows name only the outcome. "folded" takes the
    // silent network, as no answer may come to end the video for him.
    const struct {
        const char* What;
        AdvertOutcome Network;
        bool Reachable = true, Folds = false;
    } cases[]{{"closed early", AdvertOutcome::ClosedEarly},
              {"none there", AdvertOutcome::Unavailable},
              {"failed", AdvertOutcome::Failed},
              {"silent", AdvertOutcome::Silent},
              {"offline", AdvertOutcome::Watched, false},
              {"folded", AdvertOutcome::Silent, true, true}};
    for (const auto& each : cases) {
        SCOPED_TRACE(each.What);
        Viewer game;
        game.WaitForRaft();
        button.Open(game);
        const int had = button.Have(game);
        game.Network() = each.Network;
        game.GetOutside().GetStandIns().Reachable = each.Reachable;
        game.Tap(button.Path, 0.2);
        // Says something for the offline row only: without a connection the cover mustn't appear
        // at all.
        EXPECT_TRUE(each.Reachable || !game.IsCovered());
        if (each.Folds) game.Fold(30);
        // Even a network that says nothing has to let him go within this time.
        EXPECT_TRUE(game.Until([&] { return !game.IsCovered(); }, 12));
        game.Seconds(1);
        // Equal, not just no more: a video that fails neither gives nor takes.
        EXPECT_EQ(had, button.Have(game));
        game.GetOutside().GetStandIns().Reachable = true;
        EXPECT_EQ(0, game.Watched());
        game.ExpectFree();
        // After a failure the game has to ask again by itself. The connection was restored above,
        // so a new video must be ready within 62 seconds.
        game.Network() = AdvertOutcome::Watched;
        EXPECT_TRUE(game.Until([&] { return game.Get<ads::AdvertiseShow>().IsVideoReady(); }, 62));
    }
}

TEST(VideosMissing, LeaveASmallThingThreeTimesADay) {
    Viewer game;
    game.WaitForRaft();
    // The long wait at the end covers the failed try and the popup that follows it.
    const auto ask = [&] {
        game.Network() = AdvertOutcome::Failed;
        game.Get<chains::UsefulHintsShow>().Fire(chains::UsefulHintsType::Log);
        game.Seconds(0.7);
        game.Tap("UsefulHints/Log/UsefulWays/Video", 7.5);
    };
    for (int i = 0; i < 3; ++i) {
        ask();
        ASSERT_TRUE(game.IsOpen("VideoUnavailablePopup")) << i;
        if (i == 0) game.Screenshots("advert-gift");
        // Set after the first pictures, so those of round 0 show the language the game began with
        // and those of round 1 the Russian text.
        game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
        if (i == 1) game.Screenshots("advert-gift-russian");
        const auto before = game.Everything();
        // Which thing he gets isn't fixed, so the whole belongings are compared. They must have
        // changed a moment after the tap and be the same after the restart.
        game.Tap("VideoUnavailablePopup/Main/Take", 0.1);
        EXPECT_NE(before, game.Everything());
        const auto after = game.Everything();
        game.Restart();
        EXPECT_EQ(after, game.Everything());
        game.Seconds(1);
    }
    // The fourth time on one day: a plain notice comes in place of the gift.
    ask();
    EXPECT_FALSE(game.Find("VideoUnavailablePopup"));
    EXPECT_TRUE(game.IsOpen("AlertAttentionPopup"));
    game.Screenshots("advert-alert");
    game.Tap("AlertAttentionPopup/Main/Ok");
    // An hour more than a day, so the date has changed whatever time the test began.
    game.MoveDate(25 * 3600);
    ask();
    EXPECT_TRUE(game.IsOpen("VideoUnavailablePopup")) << "tomorrow";
}

// Either all is there tomorrow, the reward and the count, or nothing.
TEST(VideosKilled, GiveAllOrNothing) {
    // The first round restarts while the video still runs, the second once the cover is gone.
    // Expected are no logs and a count of 0, or 10 logs and a count of 1; the bool is compared as
    // 0 or 1.
    for (const bool isAnswered : {false, true}) {
        Viewer game;
        game.WaitForRaft();
        const int logs = game.Has("Log");
        game.Get<chains::UsefulHintsShow>().Fire(chains::UsefulHintsType::Log);
        game.Seconds(0.7);
        game.Tap("UsefulHints/Log/UsefulWays/Video", 0.2);
        if (isAnswered) game.Until([&] { return !game.IsCovered(); });
        game.Restart();
        EXPECT_EQ(logs + (isAnswered ? 10 : 0), game.Has("Log"));
        EXPECT_EQ(isAnswered, game.Watched());
        game.ExpectFree();
    }
}

TEST(VideosLeft, EndWithTheirScene) {
    Viewer game;
    game.WaitForRaft();
    // With no answer from the network, it is the change of scene that has to take away the cover,
    // the flag and the silence.
    game.Network() = AdvertOutcome::Silent;
    game.Get<chains::UsefulHintsShow>().Fire(chains::UsefulHintsType::Log);
    game.Seconds(0.7);
    game.Tap("UsefulHints/Log/UsefulWays/Video", 1);
    ASSERT_TRUE(game.IsCovered());
    game.Get<app::Loading>().LoadScene("Map");
    ASSERT_TRUE(game.Until([&] { return game.Find("MainScreen2"); }));
    game.Seconds(2);
    EXPECT_FALSE(game.IsCovered());
    EXPECT_FALSE(ads::AdvertiseShow::IsAdvertiseShowNow);
    EXPECT_FALSE(game.GetWorld().Get<Audio>().Paused());

    for (const bool isReachable : {true, false}) {  // the menu has no popup with a gift
        game.GetOutside().GetStandIns().Reachable = isReachable;
        // No button is needed here: the video is asked for directly, with an empty callback.
        // Silent or offline, the menu must end at the same notice.
        game.Get<ads::AdvertiseShow>().ShowVideo("test", engine::Callback<>());
        game.Seconds(8);
        EXPECT_TRUE(game.IsOpen("AlertAttentionPopup"));
        game.Screenshots(isReachable ? "advert-menu" : "advert-menu-offline");
        game.Tap("AlertAttentionPopup/Main/Ok");
    }
}
