// Quests as the player meets them.

#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using quests::QuestsChecker;

TEST(Quests, AStepIsCountedAndTheLastOnePays) {
    OwnTables tables{{{"ModernQuestsDb", R"({ "_data": [
        { "Uid": "Wood", "Act": "Act1", "Kind": "Parallel", "KindByReward": "DoubleReward", "LocalizationName": "Rope.Name", "LocalizationDescr": "Rope.Description",
          "EndConditions": [{ "Event": "Log", "Type": "CheckItems", "Count": 3, "LocalizationKey": "Log.Name" }, { "Event": "tea.drunk", "Count": 1 }], "Rewards": [{ "Item": "Dublon", "Quantity": 2 }, { "Item": "Rope", "Quantity": 4 }] }] })"}}};
    AfterStory game({.Scene = "Game", .Content = tables});
    game.WaitForRaft();
    game.Get<quests::ModernQuestRun>().Fire("Wood", false);
    game.Seconds(1);
    EXPECT_TRUE(QuestsChecker::IsQuestRun("Wood"));
    game.Give("Log", 3);
    EXPECT_TRUE(QuestsChecker::IsQuestStepRun("Wood", 1));
    game.Get<app::StatisticsAdd>().Fire("tea.drunk", 1);
    game.Seconds(3);
    EXPECT_TRUE(QuestsChecker::IsQuestCompleted("Wood"));
    EXPECT_FALSE(QuestsChecker::IsQuestRewarded("Wood"));
    game.Screenshots("quests-prize");
    game.Tap("QuestRewardWindow/Main/Buttons/Take");
    EXPECT_TRUE(QuestsChecker::IsQuestRewarded("Wood"));
    EXPECT_EQ(4, game.Has("Rope"));
}
