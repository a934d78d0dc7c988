// Windows that nobody opens yet, opened here.

#include "engine/gui/Text.h"
#include "engine/gui/TextInput.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/web/Web.h"
#include "game/app/settings/Links.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/menus/dormant/EndTutorWindowManager.h"
#include "game/menus/dormant/PushEditorProvider.h"
#include "game/menus/dormant/RateUsWindowManager.h"
#include "game/menus/internet/NoInternetService.h"
#include "game/menus/notices/UpdatesAnnounceManager.h"
#include "game/menus/rateus/RateUsController.h"
#include "game/menus/rateus/SendMailManager.h"
#include "game/menus/settings/SocialButtonSettings.h"
#include "game/ui/dormant/StringCodePoint.h"
#include "game/ui/popups/AlertAttentionPopup.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace menus;

namespace {

struct Raft : AfterStory {
    Raft() {
        WaitForRaft();
        auto& links = *GetWorld().Get<Resources>().Table<app::Links>("Links");
        links.Store = "https://store.test", links.Feedback = "http://letters.test/";
    }
    ui::WindowsController& Windows() { return Get<ui::WindowsController>(); }
    const Device::Request& Asked() { return GetOutside().GetDevice().Requests().back(); }
};

}  // namespace

TEST(RareWindows, NoNetworkClosesItselfAndNothingElse) {
    Raft game;
    int closed = 0;
    auto open = [&] {
        game.Windows().Window<NoInternetManager, NoInternetManagerData>().Fire(
            {.OnClose = {&game, [&] { ++closed; }}, .TextIndex = 2});
        game.Seconds(0.5);
    };
    open();
    game.Screenshot("no-internet");
    EXPECT_TRUE(game.IsOpen("NoInternet/Main/Later"));
    EXPECT_FALSE(game.IsOpen("NoInternet/Main/Plain"));
    game.Seconds(4.3);
    EXPECT_TRUE(game.IsOpen("NoInternet"));
    game.Seconds(0.4);
    EXPECT_FALSE(game.IsOpen("NoInternet"));
    EXPECT_EQ(1, closed);

    open();
    game.Windows().Window<EndTutorWindowManager>().Fire();
    game.Seconds(6);
    EXPECT_TRUE(game.IsOpen("EndTutorialWindow")) << "it lies on top, and isn't meant";
    game.Screenshot("end-of-tutorial");
    game.Tap("EndTutorialWindow/Main/Buttons/Ok");
    game.Seconds(0.3);
    EXPECT_FALSE(game.IsOpen("NoInternet"));
    EXPECT_EQ(2, closed);

    game.GetOutside().GetStandIns().Reachable = false;
    game.Tap("UIControll/Backpack", 1);
    EXPECT_TRUE(game.Get<NoInternetService>().IsOffline());
    EXPECT_EQ(2, game.Windows().OpenWindows()) << "it is only noticed";
}

TEST(RareWindows, NoNetworkCanBeToldBeforeTheMenu) {
    Play game;
    game.Frames(2);
    int closed = 0;
    game.Get<ui::WindowsController>().Window<SplashNoInternetManager, NoInternetManagerData>().Fire(
        {.OnClose = {&game, [&] { ++closed; }}});
    game.Frames(15);
    game.Screenshot("no-internet-splash");
    game.Tap("NoInternetPopup/Main/Buttons/Ok", 0.1);
    EXPECT_EQ(1, closed);
}

TEST(RareWindows, APlayerRatesTheGameOrWritesToUs) {
    Raft game;
    auto& controller = game.Get<RateUsController>();
    auto& store = game.Get<framework::IDataService>();
    controller.Show(false);
    EXPECT_EQ(0, controller.ShowCounter());
    controller.Show(true), controller.Show(true);
    EXPECT_EQ(1, store.GetInt(RateUsController::SAVE_KEY, 0)) << "from then on it stays";

    std::string letter;
    game.Get<Web>().Serve("http://letters.test/", [&](const WebRequest& request) {
        for (const auto& [name, value] : request.Form) letter += name + "=" + value + " ";
        return WebAnswer{.Outcome = WebAnswer::End::Answered, .Status = 200};
    });
    auto open = [&] {
        game.Windows().Window<RateUsWindowManager, Callback<>>().Fire({&controller, &RateUsController::OnRate});
        game.Seconds(0.5);
    };
    open();
    game.Screenshot("rate-us");
    game.Tap("RateUs/Main/Buttons/Rate");
    EXPECT_EQ("https://store.test", game.Asked().Text);
    EXPECT_EQ(100, controller.ShowCounter());
    open();
    game.Tap("RateUs/Main/Buttons/Write");
    game.Tap("SendMail/Main/Variants/Errors");
    game.Tap("SendMail/Main/Variants/Graphics");
    game.Tap("SendMail/Main/Variants/Graphics");
    game.At("SendMail/Main/Text").Get<TextInput>()->SetText("The rope & I");
    game.Frames(2);
    game.Screenshot("send-mail");
    game.Tap("SendMail/Main/Send");
    EXPECT_EQ(0u, letter.find("graphics=0 gameplay=0 errors=1 interface=0 other=The rope & I platform="));
    EXPECT_FALSE(game.IsOpen("SendMail"));
}

TEST(RareWindows, WhatIsNewLeadsToTheFirstPageThatThereIs) {
    Raft game;
    auto& container = game.GetProgram().GetSceneContainer();
    auto& world = game.GetWorld();
    auto& view = *Instantiate(container, world.Get<Resources>().Get<Template>("Windows/UpdatesAnnounce")->Object(),
                              {.Active = false})
                      .Get<UIUpdatesAnnounceView>();
    const auto manager = container.Make<UpdatesAnnounceManager>(view);
    manager->Show();
    game.Seconds(7);
    game.Screenshot("updates");
    EXPECT_FALSE(game.IsOpen("UpdatesAnnounce/Main/Buttons/More")) << "there is no page yet";
    game.Tap("UpdatesAnnounce/Main/Close");
    EXPECT_EQ("window.look.Announce", game.Events().back().Name);
    EXPECT_EQ(R"({"Time":"10"})", game.Events().back().Data.Text());
}

TEST(RareWindows, AlertsOpenInTheMenu) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    game.Get<ui::WindowsController>().Window<ui::AlertAttentionPopupManager, std::string>().Fire("NoCoins");
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("AlertAttentionPopup"));
    game.Screenshot("alert-in-menu");
    game.PressBack();
    EXPECT_FALSE(game.IsOpen("AlertAttentionPopup"));
}

TEST(RareWindows, ATextOpensOneAsItsSceneStarts) {
    Play game({.Scene = "Map"});
    game.Seconds(1);
    ui::StringCodePoint<ui::AlertAttentionPopupManager> point(game.Get<ui::WindowsController>(), "NoCoins");
    point.Initialize();
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("AlertAttentionPopup"));

    menus::PushEditorProvider reminders;
    reminders.SendPush(7, "Pell", "The kettle is on", 0, "");
    EXPECT_TRUE(game.Logged("7 Pell: The kettle is on"));
}
