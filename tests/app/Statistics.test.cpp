// Counters through deaths, restarts and damage.

#include "game/app/statistics/GameDataChange.h"
#include "game/app/statistics/GameDataSaver.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/statistics/StatisticsValidators.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace app;

namespace {

// One call opens, saves and loads the counters of a player.
struct Statistics {
    engine::Play game{{.Scene = "Kit"}};
    StatisticsManager& Manager() { return game.Get<StatisticsManager>(); }
    void Add(const std::string& key, double amount) { game.Get<StatisticsAdd>().Fire(key, amount); }
    void Restart() { game.Frames(2), game.Kill(), game.Start(); }
};

}  // namespace

TEST(Statistics, OneLifeAndAllLives) {
    Statistics statistics;
    const auto happened = statistics.game.Hear<StatisticsHappened>();
    const auto events = statistics.game.Hear<StatisticEvent>();
    statistics.Manager().Listen("rope");
    statistics.Add("rope", 2.9), statistics.Add("rope", -5), statistics.Add("sail", 1e12);
    EXPECT_EQ((std::vector<std::tuple<std::string, int>>{{"rope", 2}, {"rope", -5}, {"sail", 2147483647}}), *happened);
    EXPECT_EQ(2u, events->size());
    EXPECT_EQ((StatisticEntry{2.9 - 5, 2.9, 2, -5}), statistics.Manager().GetLocalEntry("rope"));

    statistics.game.Get<StatisticsSet>().Fire("level", 4);
    statistics.Manager().AddPlayerTime(15);
    statistics.Manager().SaveLocal(), statistics.Manager().SaveGlobal();
    statistics.Manager().ClearLocalEntry("player.gameTime");
    EXPECT_EQ(15, statistics.Manager().GetEntry("player.gameTime").Total) << "the life that is over stays counted";
    statistics.Manager().SaveLocal();
    statistics.Restart();
    EXPECT_EQ(15, statistics.Manager().GetEntry("player.gameTime").Total);
    EXPECT_EQ(0, statistics.Manager().Get("player.gameTime"));
    EXPECT_EQ(8, statistics.Manager().GetEntry("level").Total);
    statistics.Manager().AddPlayerTime(15);
    statistics.Manager().SaveLocal();
    statistics.Restart();
    EXPECT_EQ(0, statistics.Manager().GetLocalEntry("player.gameTime").Average) << "0/0 isn't saved";
}

TEST(Statistics, ADamagedRecordStartsAnewAlone) {
    Statistics statistics;
    statistics.game.Get<StatisticsInc>().Fire("rope");
    statistics.game.Get<GameDataSaver>().Add("repair.Well");
    statistics.game.Frames(1);
    statistics.game.Get<framework::IDataService>().SetString("Player.Statistic",
                                                             R"({"_keys":["a","b"],"_values":[1]})");
    statistics.game.Get<framework::IDataService>().Save();
    statistics.game.Expect("Player.Statistic");
    statistics.Restart();
    EXPECT_EQ(0, statistics.Manager().Get("a"));
    EXPECT_TRUE(statistics.game.Logged("there are 2 keys and 1 values"));
    const auto changes = statistics.game.Hear<GameDataChange>();
    statistics.game.Get<GameDataSaver>().Add("repair.Well");
    EXPECT_EQ((std::vector<std::tuple<std::string, int>>{{"repair.Well", 2}}), *changes);
}

TEST(Statistics, RulesOverSeveralCounters) {
    Statistics statistics;
    CustomStatisticsValidators rules(statistics.Manager());
    const StatisticsValidatorsService service(rules);
    const char* two = "AirshipEncounterSharksKilled_Two";
    statistics.Add("enemy.dead.AirshipEncounterSharkLeft", 1);
    EXPECT_FALSE(service.IsValid(two));
    statistics.Add("enemy.dead.AirshipEncounterSharkRight", 1);
    EXPECT_TRUE(service.IsValid(two));
    const char* nets = "AirshipEncounterSharkStageComplete";
    statistics.Add("ghost.build.built.GhostBuildLeft", 3);  // as after a death, which adds it again
    EXPECT_FALSE(service.IsValid(nets));
    statistics.Add("ghost.build.built.GhostBuildRight", 1);
    EXPECT_TRUE(service.IsValid(nets));
    EXPECT_FALSE(service.Has("") || service.IsValid(""));
}
