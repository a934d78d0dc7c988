// Quests of the day, the prize for many of them, and the diary.

#include "game/app/settings/ExtraSettings.h"
#include "game/framework/time/TimeProviders.h"
#include "game/items/giving/AddItemData.h"
#include "game/quests/core/IModernQuestManager.h"
#include "game/quests/core/ModernQuestRewardService.h"
#include "game/quests/daily/IModernDailyQuests.h"
#include "game/quests/diary/DiarySaver.h"
#include "game/quests/sequences/ISequenceToPrize.h"
#include "tests/quests/OwnQuests.h"

#include <algorithm>
#include <set>

using namespace quests;

namespace {

constexpr double hour = 3600;

std::string Daily(const std::string& uid, const std::string& type) {
    return R"({ "Uid": ")" + uid + R"(", "Kind": "Daily", "KindByReward": "InstantReward", "Type": ")" + type +
           R"(", "EndConditions": [{ "Event": "done", "Count": 1 }] })";
}

struct Days : OwnQuests {
    Days()
        : OwnQuests(Daily("Soup", "GrillMaster") + "," + Daily("Tea", "GrillMaster") + "," +
                    Daily("Plank", "MasterResources")) {
        Set();
    }
    void Set() {
        Get<app::ExtraSettings>().DailyQuestsData = {
            .Types = {ModernQuestType::GrillMaster, ModernQuestType::MasterResources},
            .RenewWaitHours = 20,
            .LevelForInit = 3};
    }
    std::set<std::string> Offered() {
        std::set<std::string> offered;
        for (const FullInfoQuest& quest : Get<IModernQuestSaver>().GetFullInfo())
            if (quest.IsIn(ModernQuestState::PendingChoose)) offered.insert(quest.Uid());
        return offered;
    }
    void DoAll() {
        for (const std::string& uid : Offered()) {
            Get<IModernQuestManager>().ForcedStartQuest(uid, ModernQuestState::Run);
            Happen("done");
            Get<ModernQuestRewardService>().TakeReward(uid);
        }
    }
};

}  // namespace

TEST(Daily, ANewSetComesSomeHoursAfterTheLastPrize) {
    Days game;
    auto& daily = game.Get<IModernDailyQuests>();
    daily.Init(2);
    EXPECT_FALSE(daily.IsInit());
    EXPECT_TRUE(game.Offered().empty());
    daily.Init(3);
    const auto first = game.Offered();
    ASSERT_EQ(2u, first.size());
    EXPECT_TRUE(first.contains("Plank"));
    daily.Init(3);
    EXPECT_EQ(first, game.Offered());

    game.DoAll();
    EXPECT_TRUE(game.Offered().empty());
    game.MoveDate(-48 * hour);
    EXPECT_LE(daily.GetRemainingTime(), 20 * hour * framework::BaseTimeProvider::TicksPerSecond)
        << "nobody waits longer for a clock set back";
    daily.Init(3);
    EXPECT_TRUE(game.Offered().empty());
    game.MoveDate(20.1 * hour);
    daily.Init(3);
    const auto second = game.Offered();
    ASSERT_EQ(2u, second.size());
    EXPECT_NE(first, second) << "all of a type come before one comes again";
}

// Nobody can refuse it, and no others come before it is paid.
TEST(Daily, NobodyIsAskedForWhatHeHasNeverDoneWhileThereIsOtherWork) {
    const auto row = [](const std::string& uid) {
        return R"({ "Uid": ")" + uid + R"(", "Kind": "Daily", "KindByReward": "InstantReward", "Type": "GrillMaster",
                    "EndConditions": [{ "Event": ")" +
               uid + R"(", "Count": 1 }] })";
    };
    OwnQuests game(row("Roast") + "," + row("Broil") + "," + row("Tea") + "," + row("Smoke"));
    game.Get<app::ExtraSettings>().DailyQuestsData = {
        .Types = {ModernQuestType::GrillMaster}, .RenewWaitHours = 20, .LevelForInit = 3};
    game.Happen("Tea");
    for (int day = 0; day < 3; ++day) {
        game.Get<IModernDailyQuests>().Init(3);
        ASSERT_TRUE(game.Quest("Tea").IsIn(ModernQuestState::PendingChoose)) << day;
        game.Get<IModernQuestManager>().ForcedStartQuest("Tea", ModernQuestState::Run);
        game.Happen("Tea");
        game.Get<ModernQuestRewardService>().TakeReward("Tea");
        game.MoveDate(21 * hour);
    }
}

// On a slow machine the first second is over before the quests are read.
TEST(Daily, ASetThatWasDrawnTooEarlyIsOfferedAllTheSame) {
    Days game;
    game.Get<IModernDailyQuests>().Init(3);
    const auto drawn = game.Offered();
    for (const std::string& uid : drawn) game.Get<IModernQuestSaver>().Renew(uid);
    ASSERT_TRUE(game.Offered().empty());
    game.Get<IModernDailyQuests>().Init(3);
    EXPECT_EQ(drawn, game.Offered());
}

TEST(Daily, AQuestThatLeftTheTableHoldsUpNothing) {
    Days game;
    game.Get<IModernDailyQuests>().Init(3);
    const std::string kept = "Plank";
    game.Frames(2);
    game.Kill();
    game.Write("ModernQuestsDb", OwnQuests::Table(Daily(kept, "MasterResources")));
    game.Start();
    game.Frames(3);
    game.Set();
    EXPECT_EQ(std::set{kept}, game.Offered());
    game.DoAll();
    EXPECT_GT(game.Get<IModernDailyQuests>().GetRemainingTime(), 0);
}

TEST(Daily, SoManyBringAPrize) {
    Days game;
    auto& sequences = game.Get<ISequenceToPrize>();
    const SequenceSaveValue* value = sequences.Get("Daily");
    ASSERT_TRUE(value);
    EXPECT_EQ(nullptr, sequences.Get("Unknown"));
    const auto doOne = [&] {
        game.Get<IModernQuestManager>().ForcedStopQuest("Tea");
        game.Get<IModernQuestManager>().ForcedStartQuest("Tea", ModernQuestState::Run);
        game.Happen("done");
    };
    for (int i = 0; i < value->Data.Length; ++i) {
        EXPECT_EQ("", sequences.TakePrize("Daily"));
        doOne();
    }
    EXPECT_TRUE(value->IsPrizeNow());
    EXPECT_EQ(value->Data.Prize, sequences.TakePrize("Daily"));
    EXPECT_EQ("", sequences.TakePrize("Daily"));
    game.MoveDate(value->Data.ReNewHours * hour + 1);
    doOne();
    EXPECT_EQ(1, value->Count) << "also if he hasn't looked since";
    EXPECT_FALSE(value->IsWaitTime);
}

TEST(Diary, ARecordComesOnceAndStaysRead) {
    OwnQuests game("");
    const auto heard = game.Hear<app::StatisticsHappened>();
    game.Happen("enemy.dead.group.Wolves", 2), game.Happen("enemy.dead.group.Wolves");
    EXPECT_EQ(1, std::ranges::count(*heard, std::tuple<std::string, int>("record.get.Wolves", 1)));
    auto* diary = &game.Get<DiarySaver>();
    EXPECT_TRUE(diary->IsRecordNew("Wolves"));
    EXPECT_TRUE(diary->HasNewRecordInTheme("Beasts"));
    diary->SetRead("Wolves");
    game.Frames(2);
    game.KillAndStart();
    diary = &game.Get<DiarySaver>();
    EXPECT_TRUE(diary->IsRecordTaken("Wolves"));
    EXPECT_FALSE(diary->HasNewRecordInTheme("Beasts"));
}
