#include "game/quests/hints/QuestsCounter.h"

#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/QuestSignals.h"

#include <gtest/gtest.h>

using namespace quests;

TEST(QuestsCounter, ARewardIsMarkedWhereItLies) {
    ModernQuestsChange change;
    app::StatisticsHappened happened;
    const QuestsCounter counter(change, happened);
    ModernQuest story{.Uid = "Story", .Kind = ModernQuestKind::Diary},
        done{.Uid = "Done", .Kind = ModernQuestKind::Normal}, offered{.Uid = "Offered", .Kind = ModernQuestKind::Daily};
    std::vector<FullInfoQuest> quests;
    for (const auto& [row, state] : {std::pair(&story, ModernQuestState::Run),
                                     {&done, ModernQuestState::PendingReward},
                                     {&offered, ModernQuestState::PendingChoose}}) {
        row->KindByReward = ModernQuestKindByReward::InstantReward;
        quests.push_back({std::make_shared<ModernQuestSaveValue>(row->Uid, state), row});
    }
    change.Fire(quests);
    EXPECT_EQ(1, counter.Count(ModernQuestKind::Diary));
    EXPECT_EQ(1, counter.Count(ModernQuestKind::Normal));
    EXPECT_EQ(0, counter.Count(ModernQuestKind::Daily)) << "that can wait";
}
