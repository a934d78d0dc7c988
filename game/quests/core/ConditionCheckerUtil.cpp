#include "game/quests/core/ConditionCheckerUtil.h"

#include "engine/container/Service.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ModernQuestProxyFire.h"
#include "game/quests/core/ModernQuestRewardService.h"
#include "game/quests/core/QuestSignals.h"

#include <algorithm>

namespace quests {

bool ConditionCheckerUtil::CheckConditions(const std::string& receivedEvent, int quantity, EQuestTask task) {
    if (quantity < 1) return false;
    bool hasChanged = false;
    for (const FullInfoQuest& quest : _saver.GetFullInfo()) {
        auto& steps = quest.SaveValue->Remaining;
        for (int i = 0; i < std::ssize(steps) && quest.IsIn(ModernQuestState::Run); ++i) {
            Condition& step = steps[i];
            if (step.Type != task || step.IsDone() || step.Event != receivedEvent) continue;
            step.Count = std::max(0, step.Count - quantity);
            hasChanged = true;
            if (step.IsDone()) _conditionComplete.Fire(quest, i);
        }
        if (hasChanged) EndIfDone(quest);
    }
    return hasChanged;
}

bool ConditionCheckerUtil::CheckAmounts(const FullInfoQuest& quest, EQuestTask task, const AmountOf& amountOf,
                                        Tell tell) {
    bool hasChanged = false;
    auto& steps = quest.SaveValue->Remaining;
    for (int i = 0; i < std::ssize(steps) && quest.IsIn(ModernQuestState::Run); ++i) {
        Condition& step = steps[i];
        if (step.Type != task || step.IsDone()) continue;
        int open = std::max(0, quest.DbValue->EndConditions[i].Count - amountOf(step.Event));
        if (task != EQuestTask::CheckItems) open = std::min(open, step.Count);  // things can go again, deeds can't
        if (std::exchange(step.Count, open) == open) continue;
        hasChanged = true;
        if (step.IsDone() && tell == Tell::Everybody) _conditionComplete.Fire(quest, i);
    }
    return hasChanged;
}

void ConditionCheckerUtil::CompleteStep(const std::string& uid, int index) {
    const auto quest = _saver.Get(uid);
    if (!quest || !quest->IsIn(ModernQuestState::Run)) return;
    Condition& step = quest->SaveValue->Remaining.at(index);
    if (step.IsDone()) return;
    step.Count = 0;
    _conditionComplete.Fire(*quest, index);
    EndIfDone(*quest);
    ChangeQuests();
}

void ConditionCheckerUtil::Announce(const FullInfoQuest& quest) {
    _announced.push_back(quest.Uid());
    _start.Fire(quest);
    std::erase(_announced, quest.Uid());
}

void ConditionCheckerUtil::EndIfDone(const FullInfoQuest& quest) {
    if (!quest.IsIn(ModernQuestState::Run) || !quest.SaveValue->IsDone() || std::ranges::count(_announced, quest.Uid()))
        return;
    const bool isTakenByPlayer = quest.Is(ModernQuestKind::Normal) || quest.Is(ModernQuestKind::Daily);
    quest.SaveValue->State = isTakenByPlayer ? ModernQuestState::PendingReward : ModernQuestState::Completed;
    _saver.Save();
    _complete.Fire(quest);
    if (!isTakenByPlayer && quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface)
        _rewards.TakeReward(quest.Uid());
}

void ConditionCheckerUtil::ChangeQuests() {
    _saver.Save();
    _proxyFire.FireQuestsChange();
}

}  // namespace quests

SERVICE(quests::ConditionCheckerUtil)
