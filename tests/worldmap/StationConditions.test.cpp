// What a station's level asks for besides things. No table does yet, so the test does.

#include "game/app/statistics/StatisticsSignals.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/Stations.h"
#include "game/worldmap/base/StationUpgradeConditionProhibitManager.h"
#include "game/worldmap/base/StationUpgradeConditionsSaver.h"
#include "game/worldmap/dormant/StationsInBuildingsUpgradeChecker.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace worldmap;

TEST(StationConditions, AreNotedWhenTheyHappenAndToldWhileOneIsMissing) {
    AfterStory game;
    game.Seconds(1.5);
    for (stations::Station& each : game.Get<stations::Stations>().List)
        if (each.Uid == "Grill")
            each.Upgrades.at(0).Conditions = {{"test.house", "House.Description"}, {"test.tower", "Watchtower.Name"}};
    const auto happen = [&](const char* key) { game.Get<app::StatisticsHappened>().Fire(key, 1); };
    const auto isDone = [&](const char* station, int level) {
        return game.Get<IStationUpgradeConditions>().IsConditionsDone(station, level);
    };
    happen("test.house"), happen("test.house"), happen("test.unknown");
    EXPECT_TRUE(isDone("Grill", 1));
    EXPECT_FALSE(isDone("Grill", 2));
    EXPECT_FALSE(isDone("Grill", 7));
    EXPECT_TRUE(isDone("Smelter", 2)) << "it asks for nothing";
    EXPECT_FALSE(isDone("Nowhere", 1));

    auto& prohibit = game.Get<StationUpgradeConditionProhibitManager>();
    EXPECT_TRUE(prohibit.OpenProhibitWindow("Grill", 2));
    game.Seconds(0.6);
    game.Screenshot("station-conditions");
    EXPECT_TRUE(game.IsOpen("StationUpgProhibit/Main/Rows/1/Done"));
    EXPECT_TRUE(game.IsOpen("StationUpgProhibit/Main/Rows/2"));
    EXPECT_FALSE(game.IsOpen("StationUpgProhibit/Main/Rows/2/Done"));
    EXPECT_FALSE(game.IsOpen("StationUpgProhibit/Main/Rows/3"));
    game.Tap("StationUpgProhibit/Main/Close", 0.8);
    EXPECT_FALSE(game.IsOpen("StationUpgProhibit/Main"));
    happen("test.tower");
    EXPECT_FALSE(prohibit.OpenProhibitWindow("Grill", 2));

    game.Frames(1);
    game.Kill(), game.Start();
    auto& saver = game.Get<StationUpgradeConditionsSaver>();
    EXPECT_TRUE(saver.Contains("test.house") && saver.Contains("test.tower"));
    EXPECT_FALSE(saver.Contains("test.unknown"));
}

TEST(StationConditions, OneThatHasItsLevelsHasMetThem) {
    AfterStory game;
    const stations::Station row{.Uid = "Grill"};
    stations::StationInstance grill("static.building.Grill", row);
    app::LongEntry level{"Level", 3};
    grill.Data = {&level};
    game.GetProgram().GetSceneContainer().Make<StationsInBuildingsUpgradeChecker>()->CheckAndCorrect(grill);
    const auto& saver = game.Get<StationUpgradeConditionsSaver>();
    EXPECT_TRUE(saver.Contains("upgrade.Grill.2") && saver.Contains("upgrade.Grill.3"));
    EXPECT_FALSE(saver.Contains("upgrade.Grill.1") || saver.Contains("upgrade.Grill.4"));
}
