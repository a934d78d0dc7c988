// The menu as a new player meets it: the notice about his data, the ways to play, the way to the raft and the way out.

#include "engine/gui/Text.h"
#include "engine/scene/Scenes.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/app/startup/Loading.h"
#include "game/menus/classes/ClassSelectionManager.h"
#include "game/menus/start/Geo.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>

using namespace engine;

namespace {

void Accept(Play& game) {
    PassFirstScreens(game);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("PrivacyUpdateWindow"); }));
    game.Seconds(0.5);
    game.Finger().Tap(game.At("PrivacyUpdateWindow/Main/Buttons/Accept"));
    game.Seconds(3);
}
bool Reaches(Play& game, const std::string& scene) {
    return game.Until([&] { return game.GetWorld().Get<Scenes>().Active().Name() == scene; });
}

}  // namespace

TEST(Menu, AsksOnceAboutThePlayersDataAndOffersWhatThereIs) {
    Play game({.Scene = "Map"});
    PassFirstScreens(game);
    game.Seconds(2);
    game.Screenshot("menu-privacy");
    game.Finger().Tap(game.At("PrivacyUpdateWindow/Main/Buttons/More"));
    game.Frames(2);
    EXPECT_EQ(1u, game.GetOutside().GetDevice().Requests().size());
    game.Screenshot("menu-privacy-address");
    EXPECT_TRUE(game.IsOpen("PrivacyUpdateWindow"));
    auto clickTwice = [&](const SceneObject& button) {
        const Vector2 at = Finger::PlaceOf(button);
        for (int i = 0; i < 2; ++i) game.Finger().Down(at), game.Frames(2), game.Finger().Up(), game.Frames(5);
    };
    clickTwice(game.At("PrivacyUpdateWindow/Main/Buttons/Accept"));
    game.Seconds(3);
    EXPECT_FALSE(game.IsOpen("PrivacyUpdateWindow"));
    EXPECT_FALSE(game.IsOpen("SandboxWindow")) << "the panel under the button isn't meant";
    game.Screenshot("menu");
    EXPECT_EQ("TAKE OFF", game.At("MainScreen2/Panels/Play/Extra/Push/Text").Get<Text>()->GetText());

    clickTwice(game.At("MainScreen2/Panels/Sandbox"));
    game.Seconds(0.5);
    game.Screenshot("menu-sandbox");
    EXPECT_TRUE(game.IsOpen("SandboxWindow")) << "he hasn't read it yet";
    game.Finger().Tap(game.At("SandboxWindow/Main/Close"));
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("SandboxWindow"));

    game.Quit();
    game.Start();
    game.Seconds(2);
    EXPECT_FALSE(game.IsOpen("PrivacyUpdateWindow"));
}

TEST(Menu, LeadsOverTheGraphicsTestToTheRaft) {
    Play game;  // from the icon: the splash comes first
    Accept(game);
    game.Finger().Tap(game.At("MainScreen2/Panels/Play/Extra/Push"));
    game.Seconds(3);
    game.Screenshot("menu-film");
    game.Tap("Video/Skip");
    game.Screenshot("menu-graphics-test");
    EXPECT_EQ("Map", game.GetWorld().Get<Scenes>().Active().Name());
    ASSERT_TRUE(Reaches(game, "Game"));
    ASSERT_TRUE(game.Until([&] { return !game.Get<app::Loading>().Object().Active(); }));
    game.Seconds(1);
    game.Screenshot("first-view");

    game.Get<app::Loading>().LoadScene("Map");
    ASSERT_TRUE(Reaches(game, "Map"));
    game.Seconds(3);
    EXPECT_EQ("FLY ON", game.At("MainScreen2/Panels/Play/Extra/Push/Text").Get<Text>()->GetText());
    game.Finger().Tap(game.At("MainScreen2/Panels/Play"));  // the whole card is a button
    game.Seconds(2);
    EXPECT_TRUE(Reaches(game, "Game")) << "the picture is tested once";
}

TEST(Menu, WhoTakesHisTimeWaitsForNoGraphicsTest) {
    Play game;
    Accept(game);
    game.Seconds(2);
    EXPECT_EQ(3, app::GraphicsTestState::NewGraphicsLevel);
    EXPECT_EQ(30, game.Get<App>().FrameLimit());
    game.Tap("MainScreen2/Panels/Play");
    game.Tap("Video/Skip");
    EXPECT_FALSE(game.IsOpen("GraphicsTestWindow"));
    EXPECT_TRUE(Reaches(game, "Game"));
}

TEST(Menu, NoTestChangesAPictureThatHeHasChosen) {
    Play game;
    Accept(game);
    game.Get<app::GameSettings>().SetGraphics(3);  // as it was
    game.Seconds(4);
    EXPECT_EQ(0, app::GraphicsTestState::NewGraphicsLevel);
}

TEST(Menu, TheBackKeyAsksBeforeTheGameEnds) {
    for (const char* scene : {"Map", "Game"}) {
        SCOPED_TRACE(scene);
        AfterStory game({.Scene = scene});
        bool quits = false;
        game.GetOutside().GetApp().Quitting.Listen(&game, [&] { quits = true; });
        if (scene == std::string("Map")) Accept(game);
        game.Seconds(1);
        game.PressBack();
        game.Screenshot(std::string("exit-") + scene);
        game.Finger().Tap(game.At("ExitFromGame/Main/Buttons/Stay"));
        game.Seconds(1);
        if (scene == std::string("Game")) {
            game.PressBack();
            EXPECT_FALSE(game.IsOpen("ExitFromGame")) << "he meant the window that has just gone";
            game.Seconds(0.6);
        }
        EXPECT_FALSE(quits);
        game.PressBack();
        game.Finger().Tap(game.At("ExitFromGame/Main/Buttons/Leave"));
        EXPECT_TRUE(game.Until([&] { return quits; }, 1));
    }
}

TEST(Menu, AQuickFirstStartGoesStraightToTheRaft) {
    TestFolder folder;
    std::filesystem::copy(ContentOfProgram(), folder.Path("content"), std::filesystem::copy_options::recursive);
    std::ofstream(folder.Path("content/tables/AbTestSetting.json")) << R"({ "_tests": [
        { "Name": "First_Start", "IsActive": true, "Groups": [{ "Name": "Fast_First_Start", "Percent": 1 }] },
        { "Name": "Subscription", "DefaultGroup": "With_subscription_One_Screen" }] })";
    Play game({.Content = folder.Path("content")});
    ASSERT_TRUE(Reaches(game, "Map"));
    Accept(game);  // once the picture is tested
    EXPECT_FALSE(game.Find("MainScreen2"));
    EXPECT_TRUE(Reaches(game, "Game"));
}

TEST(Menu, ThePlayerChoosesWhoHeWantsToBe) {
    Play game({.Scene = "Map"});
    Accept(game);
    int ends = 0;
    game.Get<ui::WindowsController>().Window<menus::ClassSelectionManager, Callback<>>().Fire({&game, [&] { ++ends; }});
    game.Seconds(0.5);
    game.Finger().Tap(game.At("ClassSelectionWindow/Start"));
    game.Seconds(0.2);
    EXPECT_EQ(0, ends) << "nobody is chosen yet";
    game.Finger().Tap(game.At("ClassSelectionWindow/Classes/Second/Picture"));
    game.Seconds(0.5);
    game.Screenshot("menu-classes");
    game.Finger().Tap(game.At("ClassSelectionWindow/Start"));
    game.Seconds(0.2);
    EXPECT_EQ(1, ends);
    EXPECT_EQ("game.style_selection", game.Events().back().Name);
}

TEST(Menu, TakesFromTheGeoServerOnlyWhatFits) {
    struct Case {
        const char* answer;
        bool gdpr;
        int tier;
        const char* prefix;
    };
    Play game({.Scene = "Map"});
    game.Seconds(1);
    auto& geo = game.Get<menus::Geo>();
    std::string body;
    game.Get<Web>().Serve("http://geo.test/", [&](const WebRequest&) {
        return WebAnswer{.Outcome = WebAnswer::End::Answered, .Status = 200, .Error = {}, .Body = body, .Headers = {}};
    });
    const Case cases[] = {{R"({"tier":1,"gdpr":false,"fs":"fs-2"})", false, 0, "fs-2"},
                          {R"({"tier":4,"gdpr":true,"fs":"evil.example/x"})", true, 3, "fs-2"},
                          {R"({"gdpr":false})", false, -1, "fs-2"},
                          {R"({"tier":9,"gdpr":false,"fs":"eu"})", false, -1, "eu"},
                          {"<html>", true, -1, "eu"}};
    for (const Case& each : cases) {
        body = each.answer;
        std::optional<bool> gdpr;
        geo.GetWebData("http://geo.test/",
                       {&game, [&](const std::optional<menus::GeoData>& data) { gdpr = !data || data->gdpr; }});
        ASSERT_TRUE(game.Until([&] { return gdpr.has_value(); }, 5));
        EXPECT_EQ(each.gdpr, *gdpr) << body;
        EXPECT_EQ(each.tier, menus::Geo::Tier()) << body;
        EXPECT_EQ(each.prefix, menus::Geo::Prefix()) << body;
    }
}
