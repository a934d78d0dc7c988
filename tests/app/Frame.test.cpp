// What the project's container hands out, and what the start remembers.

#include "engine/input/Keys.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/assets/ProgressInfo.h"
#include "game/app/startup/ApplicationProxy.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/startup/HintsPanel.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/framework/localization/Localization.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/world/places/MapLocationSignals.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Storages, AllAskForTheSameOnes) {
    Play game({.Scene = "Map"});
    auto& belt = game.Get<items::IStorage>("belt");
    auto& backpack = game.Get<items::IStorage>("backpack");
    EXPECT_EQ(4, belt.Length());
    EXPECT_EQ(10, backpack.Length());
    EXPECT_EQ(4, game.Get<items::IStorage>("equipment").Length());
    EXPECT_EQ(&belt, &game.Get<items::ContainersFactory>().Container({.Uid = "Belt"}));
}

TEST(Bootstrap, ThePlaceThatThePlayerLeftIsEnteredAgain) {
    Play game({.Scene = "Game"});
    auto& place = game.Get<app::BootstrapSceneState>();
    EXPECT_EQ("", place.GetZone());
    place.SetZoneName("Z");
    place.SetOnScene(true);
    game.Get<world::MapLocationLoad>().Fire("L");
    game.Frames(1);
    game.Kill();
    game.Start();
    EXPECT_EQ("Z L", game.Get<app::BootstrapSceneState>().GetZone() + " " +
                         game.Get<app::BootstrapSceneState>().GetSceneName());
    EXPECT_TRUE(game.Get<app::BootstrapSceneState>().GetOnScene());

    game.Expect("bootstrapScene");
    game.Get<KeyValueStore>().Set("bootstrapScene", "{\"zone\": ");
    game.Quit();
    game.Start();
    EXPECT_EQ("FirstZone", game.Get<app::BootstrapSceneState>().GetZone()) << "a damaged record leads home";
}

TEST(Fold, IsThePlayersAndNeverAnAdverts) {
    Play game({.Scene = "Map"});
    game.Frames(1);
    auto& proxy = game.Get<app::ApplicationProxy>();
    std::string told;
    proxy.OnAppFoldWithoutAd().Watch(&game, [&](bool folded) { told += folded ? "folded " : "here "; });
    game.Fold(5);
    ads::AdvertiseShow::IsAdvertiseShowNow = true;
    game.Fold(5);
    EXPECT_EQ("here folded here ", told);

    int backs = 0;
    proxy.OnSystemBack().Listen(&game, [&] { ++backs; });
    game.GetWorld().Get<BackKey>().Press();
    game.Frames(3);
    game.GetWorld().Get<BackKey>().Release();
    game.Frames(3);
    EXPECT_EQ(3, backs) << "in each frame while it is held";
}

TEST(Scenes, AliasesCountAsTheSame) {
    Play game({.Scene = "Map"});
    auto& scenes = game.Get<app::SceneManagerProxy>();
    EXPECT_FALSE(scenes.IsSceneActive("Game"));
    scenes.AddActiveAlias("Game", "Map");
    EXPECT_TRUE(scenes.IsSceneActive("Game"));
    EXPECT_TRUE(scenes.IsSceneActive("Map"));
    EXPECT_FALSE(scenes.IsSceneActive("Splash"));
}

TEST(Times, ShowTheirTwoLargestParts) {
    Play game({.Scene = "Map"});
    const auto& texts = game.Get<framework::LocalizationManager>();
    for (auto [seconds, text] : {std::pair(59, "59s"), {60, "1m 0s"}, {3725, "1h 2m"}, {86400, "1d 0s"}})
        EXPECT_EQ(text, app::FromSecondsToText(seconds, texts));
}

TEST(Hints, GoRoundInTheirOrderWithoutHiddenOnes) {
    app::HintsData hints;
    EXPECT_EQ("", hints.Get(3));
    ASSERT_TRUE(FromJson(
        R"({"_hints": [{"Uid": "C", "Order": 2}, {"Uid": "A", "Order": 1}, {"Uid": "X", "Visible": false}, {"Uid": "B", "Order": 1}]})",
        hints));
    hints.Initialize();
    std::string shown;
    for (int i = 0; i < 4; ++i) shown += hints.Get(i);
    EXPECT_EQ("ABCA", shown);
}
