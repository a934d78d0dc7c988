// What the player has chosen, the graphics test, and groups of players.

#include "engine/audio/Mixer.h"
#include "engine/core/Random.h"
#include "engine/device/App.h"
#include "engine/render/Graphics.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsTest.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/app/settings/RaftAudioMixer.h"
#include "game/app/settings/SettingsPrefs.h"
#include "game/app/startup/Loading.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/framework/storage/IDataService.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <set>

using namespace app;

TEST(Settings, ArePutToUseAndFoundAgain) {
    engine::Play game({.Scene = "Map"});
    game.Frames(3);
    auto settings = [&]() -> GameSettings& { return game.Get<GameSettings>(); };
    EXPECT_EQ(30, game.Get<engine::App>().FrameLimit());
    EXPECT_EQ(2, game.Get<engine::Graphics>().Quality());
    EXPECT_NEAR(7.96, game.Get<app::RaftAudioMixer>().Sounds.Volume(), 0.01);
    settings().SetVolume1(0.4f), settings().SetVolume2(0), settings().SetSensitivity(1.5f), settings().ChangeFps();
    settings().SetLanguage(framework::Language::Russian);
    settings().Save();
    EXPECT_NEAR(0, game.Get<app::RaftAudioMixer>().Sounds.Volume(), 0.01);
    EXPECT_EQ(-80, game.Get<app::RaftAudioMixer>().Music.Volume());
    game.Frames(2), game.Kill(), game.Start(), game.Frames(3);
    EXPECT_EQ(60, game.Get<engine::App>().FrameLimit());
    EXPECT_EQ(1.5f, game.Get<framework::JoysPlayerSettings>().Joys().Sensitivity());
    EXPECT_EQ(framework::Language::Russian, game.Get<framework::ILocalizationLanguage>().CurrentLanguage());
    EXPECT_EQ(-80, game.Get<app::RaftAudioMixer>().Music.Volume());
}

TEST(Settings, TheGraphicsTestChoosesALevelEachTime) {
    engine::Play game({.Scene = "Map"});
    game.Frames(3);
    int ended = 0;
    for (int tries : {1, 2}) {
        game.Get<ui::WindowsController>().Window<GraphicsTestWindowManager, engine::Callback<>>().Fire(
            {&game, [&] { ++ended; }});
        game.Seconds(1.5);
        EXPECT_EQ(1000, game.Get<engine::App>().FrameLimit());
        game.Get<GameSettings>().ChangeFps();
        EXPECT_EQ(1000, game.Get<engine::App>().FrameLimit());
        if (tries == 1) game.Screenshot("graphics-test");
        game.Seconds(8);
        EXPECT_EQ(tries, ended);
        EXPECT_EQ(tries == 1 ? 60 : 30, game.Get<engine::App>().FrameLimit()) << "as he has set it meanwhile";
        EXPECT_EQ(3, GraphicsTestState::NewGraphicsLevel);
    }
}

TEST(Settings, GroupsStayForAVersion) {
    engine::Play game({.Scene = "Kit"});
    auto& tests = game.Get<AbTestManager>();
    EXPECT_EQ(AbTestGroupName::Ordinal_First_Start, tests.GetGroupForTest("First_Start")) << "isn't running";
    EXPECT_EQ(AbTestGroupName::NotRecognized, tests.GetGroupForTest("Nonsense"));
    EXPECT_EQ(27, static_cast<int>(AbTestGroupName::With_pro_version));
    EXPECT_EQ(34, static_cast<int>(AbTestGroupName::NormalStarterPack));

    AbTestSetting setting;
    ASSERT_TRUE(engine::FromJson(R"({"_tests":[{"Name":"T","IsActive":true,"DefaultGroup":1,
        "Groups":[{"Name":2,"Percent":0},{"Name":3,"Percent":5},{"Name":4,"Percent":15}]},{"Name":"Empty","IsActive":true,"DefaultGroup":7}]})",
                                 setting));
    int counts[5]{};
    for (int i = 0; i < 400; ++i) {
        game.Get<framework::IDataService>().Delete("AbTest.New.Key1.0.0");
        AbTestManager each(game.Get<framework::IDataService>(), setting, game.Get<ads::AnalyticsManager>(),
                           game.Get<framework::UnloadLevel>(), game.Get<engine::App>(), game.Get<engine::Random>());
        ++counts[static_cast<int>(each.GetGroupForTest("T"))];
        AbTestManager again(game.Get<framework::IDataService>(), setting, game.Get<ads::AnalyticsManager>(),
                            game.Get<framework::UnloadLevel>(), game.Get<engine::App>(), game.Get<engine::Random>());
        ASSERT_EQ(each.GetGroupForTest("T"), again.GetGroupForTest("T"));
        ASSERT_EQ(AbTestGroupName{7}, each.GetGroupForTest("Empty"));
    }
    EXPECT_EQ(0, counts[2]);
    EXPECT_NEAR(100, counts[3], 30);
}

TEST(Settings, EachClassSavesUnderAKeyOfItsOwn) {
    engine::Play game({.Scene = "Kit"});
    std::set<std::string> keys;
    for (const char* owner : {"Player", "CameraManager"}) {
        const std::string& key = game.Get<SettingsPrefs>().GetKey(owner);
        EXPECT_FALSE(key.empty()) << owner;
        EXPECT_TRUE(keys.insert(key).second) << owner;
    }
}
