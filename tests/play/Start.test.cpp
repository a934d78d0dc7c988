// The way into the game and back, as a player goes it.

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/References.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/app/assets/DownloadProgress.h"
#include "game/app/assets/IBundlesDownloadSystem.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/app/startup/BackgroundSlidesView.h"
#include "game/app/startup/Loading.h"
#include "game/app/startup/LoadingSignals.h"
#include "game/app/startup/NotEnoughStorageSpaceWindowManager.h"
#include "game/app/startup/Opening.h"
#include "game/app/startup/PrologueWindow.h"
#include "game/app/startup/SplashDownloadWindow.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>

using namespace engine;

namespace {

// Goes through the start of the game as a player meets it: splash, menu, loading screen, and the
// windows that tell of downloads, missing room or the prologue. Reaches waits until the named
// scene is the active one and gives false if Until gives up, so callers can assert on it. Most
// tests start right in the scene they need; those about the splash begin at the usual start.
// Callbacks add to local counters, and waits on both sides of a time limit show when something
// ends.
bool Reaches(Play& game, const std::string& scene) {
    return game.Until([&] { return game.GetWorld().Get<Scenes>().Active().Name() == scene; });
}

}  // namespace

TEST(Start, FromTheSplashOverTheMenuIntoTheGameAndBack) {
    Play game;
    EXPECT_EQ("Splash", game.GetWorld().Get<Scenes>().Active().Name());
    game.Frames(2);
    EXPECT_TRUE(game.GetWorld().Find<app::SplashDownloadWindow>());
    game.Screenshot("splash");
    game.Frames(27);
    game.Screenshot("splash-open");
    ASSERT_TRUE(Reaches(game, "Map"));
    // The menu is already reached, so this goes into the game, back, and in again; the last step
    // shows that a scene can be loaded a second time.
    for (const char* scene : {"Game", "Map", "Game"}) {
        auto& loading = game.Get<app::Loading>();
        loading.LoadScene(scene);
        EXPECT_TRUE(loading.Object().Active());
        ASSERT_TRUE(Reaches(game, scene));
        // The scene is active before the loading screen has gone, so that is waited for on its
        // own.
        ASSERT_TRUE(game.Until([&] { return !loading.Object().Active(); }));
        game.Seconds(1);
    }
    // Checked last, so that it covers the whole way: anything graver than a warning fails the
    // test.
    for (const LogMessage& message : game.Log())
        EXPECT_TRUE(message.Kind == LogKind::Log || message.Kind == LogKind::Warning) << message.Text;
}

TEST(Start, WithoutItsAssetsTheGameWaitsAndTriesOnceASecond) {
    TestFolder folder;
    // The test takes a file away, so it works on a copy of its own and leaves the program's
    // content whole for other tests.
    std::filesystem::copy(ContentOfProgram(), folder.Path("content"), std::filesystem::copy_options::recursive);
    const std::string needed = folder.Path("content/templates/Enemy/Monster.json");
    std::filesystem::rename(needed, needed + ".away");
    Play game({.Content = folder.Path("content")});
    game.Seconds(10);
    EXPECT_EQ("Splash", game.GetWorld().Get<Scenes>().Active().Name());
    const auto failed =
        std::count_if(game.Events().begin(), game.Events().end(), [](auto& event) { return event.Data.Find("error"); });
    // One failed try a second gives about 10 in 10 seconds. The margin is for the tries at the
    // beginning and the end.
    EXPECT_NEAR(10, static_cast<double>(failed), 1.5);
    // The file returns while the game runs, and the next try must find it without a restart.
    std::filesystem::rename(needed + ".away", needed);
    EXPECT_TRUE(Reaches(game, "Map"));
}

TEST(Start, WithoutRoomThePlayerIsToldOncePerTry) {
    Play game;
    game.Frames(2);
    auto& windows = game.Get<ui::WindowsController>();
    int tries = 0;
    using Popup = app::NotEnoughStorageSpaceWindowManager;
    const auto open = windows.Window<Popup, Popup::Data>();
    open.Fire({.Uid = "NotEnoughSpaceForBundles",
               .NeedSpace = 300,
               .OnClose = {&game, [&] { ++tries, game.Get<ui::OnBack>().Fire(); }}});
    game.Seconds(0.2);
    game.Screenshot("no-space");
    EXPECT_NE(std::string::npos, game.At("AlertSplashScreen/Main/Words").Get<Text>()->GetText().find("300 MB"));
    game.Finger().Tap(game.At("AlertSplashScreen/Main/Ok"));
    game.Frames(3);
    EXPECT_EQ(1, tries);
    EXPECT_EQ(1, windows.OpenWindows());
}

TEST(Start, TheLoadingScreenCountsWhoNeedsIt) {
    Play game({.Scene = "Map"});
    auto& loading = game.Get<app::Loading>();
    const auto starts = game.Hear<app::LoadingStart>();
    const auto ends = game.Hear<app::LoadingEnd>();
    // Set before the screen first runs, since the text is shown with it; level 3 reads as
    // "medium".
    app::GraphicsTestState::NewGraphicsLevel = 3;
    loading.Run();
    // Each Run needs its own Stop: after two and one the screen stays and no end is told, and only
    // the second Stop closes it. Start and end are each told once for the whole stretch.
    loading.Run();
    game.Seconds(1);
    game.Screenshot("loading");
    EXPECT_EQ("Picture quality: medium", game.At("Loading/Finish/Text").Get<Text>()->GetText());
    loading.Stop();
    EXPECT_TRUE(loading.Object().Active());
    EXPECT_EQ(0u, ends->size());
    loading.Stop();
    EXPECT_FALSE(loading.Object().Active());
    EXPECT_EQ(1u, starts->size());
    EXPECT_EQ(1u, ends->size());

    loading.Run();
    EXPECT_FALSE(loading.Object().Child("Finish")->Active()) << "the result of the graphics test shows once";
    game.Fold(60);
    // The screen closes by itself between 14 and 16 seconds after the return. What passed while
    // folded does not count, or it would be gone already.
    game.Seconds(14);
    EXPECT_TRUE(loading.Object().Active());
    game.Seconds(2);
    EXPECT_FALSE(loading.Object().Active()) << "whatever it waited for may have died";
}

TEST(Start, SlidesFollowEachOtherWithoutEnd) {
    Play game({.Scene = "Map"});
    const auto window = game.GetWorld().Get<Resources>().Get<Template>("Windows/SplashDownload");
    // Made inactive, so that the sprites are set before the slides begin to run.
    SceneObject& slides = Instantiate(game.Get<Container>(), *window->Object().Child("Slides"),
                                      {.Parent = &game.At("Screen/Interface"), .Active = false});
    ASSERT_TRUE(FromJson(R"({"_sprites": ["Panel", "Plate", "Button"]})", *slides.Get<app::BackgroundSlidesView>()));
    slides.SetActive(true);
    std::string hidden;
    for (int i = 0; i < 4; ++i) {
        // The first look comes after 0.7 seconds and the next ones 3 apart, so each falls into the
        // following slide.
        game.Seconds(i ? 3 : 0.7);
        const auto &lower = *slides.Child("Image1")->Get<Image>(), &upper = *slides.Child("Image2")->Get<Image>();
        // If the upper image is more than half opaque it is the one seen, and the lower one hides
        // the next sprite; otherwise it is the other way round. With three sprites the fourth look
        // must find "Plate" again.
        hidden += (upper.Color().a > 0.5f ? lower : upper).SpriteName() + " ";
    }
    EXPECT_EQ("Plate Button Panel Plate ", hidden) << "what comes next waits behind what is seen";
}

TEST(Start, ThePrologueGoesOnByItselfAndByTouch) {
    Play game({.Scene = "Game"});
    game.Frames(5);
    int ends = 0;
    game.Get<ui::WindowsController>().Window<app::PrologueWindowManager, app::MotionSplashOpenValue>().Fire(
        {"", {&game, [&] { ++ends; }}});
    game.Seconds(5);
    game.Screenshot("prologue");
    // The touch leads only from the first part to the second; it does not end the prologue.
    game.Finger().Tap(game.At("MotionSplashWindow/First/Skip"));
    game.Frames(2);
    EXPECT_TRUE(game.At("MotionSplashWindow").Child("Second")->Active());
    EXPECT_FALSE(game.At("MotionSplashWindow").Child("First")->Active());
    game.Seconds(15);
    // Untouched, the second part is still on after 15 seconds and has ended, once, after 17.
    EXPECT_EQ(0, ends);
    game.Seconds(2);
    EXPECT_EQ(1, ends);
}

TEST(Start, AContainerOpensInItsTime) {
    Play game({.Scene = "Game"});
    game.Frames(2);
    auto& opening = game.Get<app::Opening>();
    const auto locked = game.Hear<app::LockInput>();
    int opened = 0, dropped = 0;
    opening.Run({&game, [&] { ++opened; }});
    // A second Run while the first is under way is dropped: its callback is not called, and the
    // input is locked just once.
    opening.Run({&game, [&] { ++dropped; }});
    game.Seconds(1);
    game.Screenshot("opening");
    // 1.9 seconds have passed here and 2.2 at the next check, so the opening takes about two.
    game.Seconds(0.9);
    EXPECT_EQ(0, opened);
    game.Seconds(0.3);
    EXPECT_EQ(1, opened);
    EXPECT_EQ(0, dropped);
    EXPECT_EQ(1u, locked->size());
    EXPECT_FALSE(opening.Object().Active());
}

TEST(Start, TheDownloadWindowIsClosedOnceAllIsThere) {
    Play game({.Scene = "Game"});
    game.Frames(2);
    auto& windows = game.Get<ui::WindowsController>();
    windows.Window<app::DownloadProgressWindowManager>().Fire();
    game.Seconds(0.5);
    // The button stays inactive until the download has finished, so the window cannot be confirmed
    // before that.
    EXPECT_FALSE(game.At("DownloadProgressPanel/Main/Ok").Active());
    game.Get<app::IProxyDownloadService>().StartDownload();
    game.Frames(2);
    game.Screenshot("download");
    game.Finger().Tap(game.At("DownloadProgressPanel/Main/Ok"));
    game.Frames(2);
    EXPECT_EQ(1, windows.OpenWindows());
}
