// How quests begin, count and end.

#include "game/items/giving/GivingSignals.h"
#include "game/quests/core/ConditionCheckerUtil.h"
#include "game/quests/core/IModernQuestManager.h"
#include "game/quests/core/ModernQuestSaver.h"
#include "game/quests/core/ModernQuestsDb.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/quests/OwnQuests.h"

#include <algorithm>

using namespace quests;
using State = ModernQuestState;

namespace quests {
class QuestRewardWindowManager;
}

namespace {

constexpr const char* Camp = R"({ "Uid": "Camp", "Kind": "Parallel", "KindByReward": "InstantReward",
    "EndConditions": [{ "Event": "Rope", "Type": "CheckItems", "Count": 5 }, { "Event": "tea.drunk", "Type": "CheckStatisticsEvent", "Count": 3 }, { "Event": "fire.lit", "Count": 2 }],
    "Rewards": [{ "Item": "Dublon", "Quantity": 3 }, { "Item": "Resin", "Quantity": 2 }] })";

int Count(const auto& heard, const std::string& key) {
    return static_cast<int>(std::ranges::count_if(*heard, [&](auto& each) { return std::get<0>(each) == key; }));
}

}  // namespace

TEST(Counting, AStartKnowsWhatIsThereAlready) {
    OwnQuests game(Camp);
    game.Give("Rope", 7), game.Happen("tea.drunk"), game.Happen("fire.lit");
    const auto heard = game.Hear<app::StatisticsHappened>();
    game.Begin("Camp");
    EXPECT_EQ((std::vector{0, 2, 2}), game.Left("Camp")) << "things, what has ever happened, what happens from now on";
    EXPECT_EQ(1, Count(heard, "start.quest.Camp"));
    EXPECT_EQ(1, Count(heard, "Camp.finish.1"));
    EXPECT_EQ(1, Count(heard, "Camp.start.2"));

    const auto again = game.Hear<app::StatisticsHappened>();
    game.Happen("fire.lit", 5);
    EXPECT_EQ((std::vector{0, 2, 0}), game.Left("Camp")) << "in any order";
    EXPECT_EQ(1, Count(again, "Camp.finish.3"));
    game.KillAndStart();
    EXPECT_EQ((std::vector{0, 2, 0}), game.Left("Camp")) << "nothing counts twice";
    game.Happen("tea.drunk", 2);
    EXPECT_TRUE(QuestsChecker::IsQuestRewarded("Camp"));
    EXPECT_EQ(2, game.Has("Resin"));
}

TEST(Counting, ThingsMayGoAgainUntilTheStepIsDone) {
    OwnQuests game(Camp);
    game.Begin("Camp");
    game.Give("Rope", 3);
    EXPECT_EQ(2, game.Left("Camp")[0]);
    game.Get<app::RemoveItem>().Fire("Rope", 2, "test"), game.Frames(2);
    EXPECT_EQ(4, game.Left("Camp")[0]);
    game.KillAndStart();
    EXPECT_EQ(4, game.Left("Camp")[0]);
    game.Give("Rope", 4);
    game.Get<app::RemoveItem>().Fire("Rope", 5, "test");
    EXPECT_EQ(0, game.Left("Camp")[0]);
}

TEST(Counting, AQuestWithNothingOpenEndsOnceAllHaveHeardOfIt) {
    OwnQuests game(
        R"({ "Uid": "Rest", "Kind": "Parallel", "KindByReward": "InstantReward", "EndConditions": [{ "Event": "slept", "Type": "CheckStatisticsEvent", "Count": 1 }], "Rewards": [{ "Item": "Resin", "Quantity": 1 }] })");
    game.Happen("slept");
    std::vector<std::string> told;
    game.Get<ModernQuestStart>().Listen(&game, [&](const FullInfoQuest& quest) {
        game.Happen("slept");  // listeners tell more, and may end a step themselves
        game.Get<ConditionCheckerUtil>().CompleteStep(quest.Uid(), 0);
        told.push_back("start");
    });
    game.Get<ModernQuestComplete>().Listen(&game, [&](const FullInfoQuest&) { told.push_back("end"); });
    game.Begin("Rest");
    EXPECT_EQ((std::vector<std::string>{"start", "end"}), told);
    EXPECT_EQ(1, game.Has("Resin"));
}

TEST(Counting, AKeyStartsItsQuests) {
    const auto row = [](const std::string& uid, const std::string& key) {
        return R"({ "Uid": ")" + uid + R"(", "StartEvent": ")" + key +
               R"(", "EndConditions": [{ "Event": "bell", "Count": 2 }] })";
    };
    OwnQuests game(row("A", "bell") + "," + row("B", "bell") + "," + row("C", "end.quest.B"));
    game.Get<app::StatisticsAdd>().Fire("bell", 1);
    EXPECT_EQ(State::PendingStart, game.Quest("A").SaveValue->State) << "what starts a quest doesn't count for it";
    game.Frames(1);
    game.KillAndStart();
    for (const char* uid : {"A", "B"}) {
        EXPECT_EQ(State::Run, game.Quest(uid).SaveValue->State) << "the key came just before the end";
        EXPECT_EQ(2, game.Left(uid)[0]);
    }
    game.Happen("bell", 2);
    EXPECT_EQ(State::PendingReward, game.Quest("B").SaveValue->State) << "a side quest pays in the journal";
    EXPECT_EQ(State::Run, game.Quest("C").SaveValue->State);

    game.Get<IModernQuestManager>().ForcedStopQuest("B");
    EXPECT_EQ(State::PendingStart, game.Quest("B").SaveValue->State);
    EXPECT_EQ("B", game.Get<IModernQuestSaver>().GetFullInfo().back().Uid());
}

// However its window goes, and whenever the game ends.
TEST(Counting, APrizeIsPaidOnce) {
    OwnQuests game(
        R"({ "Uid": "Feast", "Kind": "Parallel", "KindByReward": "DoubleReward", "EndConditions": [{ "Event": "feast", "Count": 1 }], "Rewards": [{ "Item": "Resin", "Quantity": 2 }] })");
    const auto rewarded = [&] { return game.Hear<ModernQuestEndAndRewarded>(); };
    game.WaitForRaft();
    game.Begin("Feast");
    game.Get<app::StatisticsAdd>().Fire("feast", 1);
    game.Frames(1);
    game.KillAndStart();  // in the frame after its end
    game.WaitForRaft();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("QuestRewardWindow"); }, 5));
    EXPECT_EQ(0, game.Has("Resin"));
    game.KillAndStart();  // under the prize
    game.WaitForRaft();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("QuestRewardWindow"); }, 5));
    const auto heard = rewarded();
    game.Get<ui::WindowsController>().CloseAllWindows();
    game.Frames(3);
    EXPECT_EQ(2, game.Has("Resin"));
    EXPECT_EQ(1u, heard->size());
    game.KillAndStart();
    game.WaitForRaft();
    game.Seconds(2);
    EXPECT_FALSE(game.IsOpen("QuestRewardWindow"));
    EXPECT_EQ(2, game.Has("Resin"));
}

TEST(Counting, AVideoDoublesAPrizeAndNothingElse) {
    const std::string feast =
        R"("Kind": "Parallel", "KindByReward": "DoubleReward", "EndConditions": [{ "Event": "feast", "Count": 1 }], "Rewards": [{ "Item": "Resin", "Quantity": 2 }] })";
    OwnQuests game(R"({ "Uid": "First", )" + feast + R"(, { "Uid": "Second", )" + feast);
    game.WaitForRaft();
    game.Begin("First"), game.Begin("Second"), game.Happen("feast");
    const auto open = [&] { return game.Until([&] { return game.IsOpen("QuestRewardWindow"); }, 5); };
    ASSERT_TRUE(open());
    game.Seconds(2);
    game.Tap("QuestRewardWindow/Main/Buttons/Double", 6);
    EXPECT_EQ(4, game.Has("Resin"));
    ASSERT_TRUE(open()) << "the second prize waits for its turn";
    game.Fold(5), game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("QuestRewardWindow"));
    EXPECT_EQ(6, game.Has("Resin"));
}

// What a save holds, and the row that the table has now.
TEST(Counting, AnUpdateKeepsWhatWasDone) {
    const std::string steps =
        R"("EndConditions": [{ "Event": "wood", "Count": 5, "Track": "New" }, { "Event": "stone", "Count": 2 }, { "Event": "wood", "Count": 9 }])";
    ModernQuestsDb table;
    ASSERT_TRUE(
        engine::FromJson(OwnQuests::Table("{ \"Uid\": \"Wall\", " + steps + " }, { \"Uid\": \"New\" }"), table));
    const QuestsChangerAfterLoad changer(table);
    const struct {
        State Is;
        std::vector<Condition> Saved;
        std::vector<int> Left;
    } cases[]{
        {State::PendingStart, {{.Event = "wood", .Count = 1}}, {5, 2, 9}},
        {State::Run, {{.Event = "wood", .Count = 1}}, {1, 2, 9}},
        {State::Run,
         {{.Event = "wood", .Count = 8}, {.Event = "gone", .Count = 1}, {.Event = "wood", .Count = 3}},
         {5, 2, 3}},
        {State::PendingReward, {{.Event = "wood"}}, {0, 0, 0}},
        {State::Completed, {}, {0, 0, 0}},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(&each - cases);
        const auto quests =
            changer.Merge({{.Uid = "Removed"}, {.Uid = "Wall", .State = each.Is, .Remaining = each.Saved}});
        ASSERT_EQ(2u, quests.size());
        std::vector<int> left;
        for (const Condition& step : quests[0].SaveValue->Remaining) left.push_back(step.Count);
        EXPECT_EQ(each.Left, left);
        EXPECT_EQ("New", quests[0].SaveValue->Remaining[0].Track);
        EXPECT_EQ("New", quests[1].Uid());
    }
}
