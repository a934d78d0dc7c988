#include "game/items/giving/ItemsForAdd.h"
#include "game/quests/core/ModernQuestBlockService.h"
#include "tests/support/Quests.h"

#include <gtest/gtest.h>

using namespace quests;

namespace {

// A quest of three steps, "Axe", "Rope" and "Wall", of which so much is left.
struct Quest {
    ModernQuest Row{.Uid = "Raft", .EndConditions = std::vector<Condition>(3)};
    FullInfoQuest Info{std::make_shared<ModernQuestSaveValue>(), &Row};

    Quest(ModernQuestState state, std::vector<int> left) {
        for (int i = 0; const char* gift : {"Axe", "Rope", "Wall"}) {
            Row.EndConditions[i].FreeBuilding = gift;
            Row.EndConditions[i++].FreeResource.Uid = gift;
        }
        Info.SaveValue->State = state;
        for (int count : left) Info.SaveValue->Remaining.push_back({.Count = count});
    }
};

}  // namespace

TEST(QuestsChecker, KnowsTheStepThatIsToDo) {
    using enum ModernQuestState;
    const struct {
        ModernQuestState State;
        std::vector<int> Left;
        int Step;  // -1: it doesn't run
        bool IsCompleted;
    } cases[]{
        {Run, {3, 1, 1}, 0, false},
        {Run, {0, 1, 1}, 1, false},
        {Run, {-2, 0, 5}, 2, false},
        {Run, {0, 0, 0}, -1, false},
        {Run, {}, -1, false},
        {Run, {0, 0, 0, 1}, -1, false},
        {PendingStart, {3, 1, 1}, -1, false},
        {PendingReward, {0, 0, 0}, -1, false},
        {Completed, {0, 0, 0}, -1, true},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(&each - cases);
        ModernQuestsChange change;
        const QuestsChecker checker(change);
        const Quest quest(each.State, each.Left);
        change.Fire({quest.Info});
        QuestsChecker::CheckFreeBuildings({quest.Info});

        EXPECT_EQ(each.Step >= 0, QuestsChecker::IsQuestRun("Raft"));
        for (int step = -1; step < 4; ++step)
            EXPECT_EQ(step >= 0 && step == each.Step, QuestsChecker::IsQuestStepRun("Raft", step));
        EXPECT_EQ(each.IsCompleted, QuestsChecker::IsQuestCompleted("Raft"));
        ASSERT_EQ(each.Step >= 0, QuestsChecker::FreeBuilding().size() == 1);
        ASSERT_EQ(each.Step >= 0, QuestsChecker::FreeResources().size() == 1);
        if (each.Step < 0) continue;
        EXPECT_EQ(quest.Row.EndConditions[each.Step].FreeBuilding, QuestsChecker::FreeBuilding().front());
        EXPECT_EQ(quest.Row.EndConditions[each.Step].FreeBuilding, QuestsChecker::FreeResources().front().Uid);
    }
}

TEST(QuestsChecker, KeepsItsAnswersUntilTheNextGameSceneBegins) {
    SetQuests({{"LearnSkill"}, {"SearchHome", ModernQuestState::Completed}});
    EXPECT_TRUE(ModernQuestBlockService::IsFreeSkill());
    EXPECT_TRUE(ModernQuestBlockService::IsSanctuaryActive());
    ModernQuestsChange change;
    const QuestsChecker next(change);
    EXPECT_FALSE(ModernQuestBlockService::IsFreeSkill());
    EXPECT_FALSE(ModernQuestBlockService::IsSanctuaryActive());
}

// The cards stay in the journal while the prize for looking at them waits there.
TEST(QuestsChecker, WhatAQuestHasOpenedStaysOpen) {
    using enum ModernQuestState;
    for (const auto& [state, isOpen] :
         {std::pair{PendingStart, false}, {Run, true}, {PendingReward, true}, {Completed, true}}) {
        SetQuests({{"LearnPerk", state}});
        EXPECT_EQ(isOpen, ModernQuestBlockService::CanShowPerksTab()) << static_cast<int>(state);
    }
}
