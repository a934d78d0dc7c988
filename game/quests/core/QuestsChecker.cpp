#include "game/quests/core/QuestsChecker.h"

#include "engine/container/Service.h"
#include "engine/core/Global.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"

#include <algorithm>
#include <map>

namespace quests {
namespace {

struct Known {
    std::map<std::string, int> StartedQuestToStep;
    std::vector<std::string> QuestsBegun, QuestsCompleted, QuestsRewarded, FreeBuilding;
    std::vector<items::ItemForAdd> FreeResources;
};
engine::Global<Known> known;

}  // namespace

QuestsChecker::QuestsChecker(ModernQuestsChange& questsChange) {
    known = Known();
    questsChange.Listen(this, &QuestsChecker::OnQuestsChange);
}

void QuestsChecker::Clear() {
    known->StartedQuestToStep.clear();
    known->QuestsBegun.clear();
    known->QuestsCompleted.clear();
    known->QuestsRewarded.clear();
}

void QuestsChecker::OnQuestsChange(const std::vector<FullInfoQuest>& quests) {
    if (quests.empty()) return;
    Clear();
    known->FreeResources.clear();
    for (const FullInfoQuest& quest : quests) {
        if (!quest.IsIn(ModernQuestState::PendingStart)) known->QuestsBegun.push_back(quest.Uid());
        if (quest.IsIn(ModernQuestState::Completed)) {
            known->QuestsCompleted.push_back(quest.Uid());
            const bool isPaid = quest.DbValue->KindByReward != ModernQuestKindByReward::NoInterface;
            if (quest.SaveValue->IsTookReward || !isPaid) known->QuestsRewarded.push_back(quest.Uid());
        }
        if (!quest.IsIn(ModernQuestState::Run)) continue;
        const Condition* step = quest.CurrentCondition();
        if (!step) continue;
        known->StartedQuestToStep[quest.Uid()] = quest.CurrentStep();
        if (!step->FreeResource.Uid.empty()) known->FreeResources.push_back(step->FreeResource);
    }
    _filled.Fire();
}

void QuestsChecker::CheckFreeBuildings(const std::vector<FullInfoQuest>& quests) {
    known->FreeBuilding.clear();
    for (const FullInfoQuest& quest : quests)
        if (quest.SaveValue->State == ModernQuestState::Run)
            if (const Condition* step = quest.CurrentCondition(); step && !step->FreeBuilding.empty())
                known->FreeBuilding.push_back(step->FreeBuilding);
}

bool QuestsChecker::IsQuestRun(const std::string& uid) { return known->StartedQuestToStep.contains(uid); }
bool QuestsChecker::IsQuestStepRun(const std::string& uid, int step) {
    const auto found = known->StartedQuestToStep.find(uid);
    return found != known->StartedQuestToStep.end() && found->second == step;
}
bool QuestsChecker::HasQuestBegun(const std::string& uid) { return std::ranges::count(known->QuestsBegun, uid) > 0; }
bool QuestsChecker::IsQuestCompleted(const std::string& uid) {
    return std::ranges::count(known->QuestsCompleted, uid) > 0;
}
bool QuestsChecker::IsQuestRewarded(const std::string& uid) {
    return std::ranges::count(known->QuestsRewarded, uid) > 0;
}
std::vector<std::string> QuestsChecker::QuestsStarted() {
    std::vector<std::string> started;
    for (const auto& [uid, step] : known->StartedQuestToStep) started.push_back(uid);
    return started;
}
bool QuestsChecker::HasQuestType(const std::vector<FullInfoQuest>& quests, ModernQuestType type) {
    return std::ranges::any_of(
        quests, [&](auto& quest) { return quest.DbValue->Type == type && quest.IsIn(ModernQuestState::Run); });
}
std::vector<std::string>& QuestsChecker::FreeBuilding() { return known->FreeBuilding; }
std::vector<items::ItemForAdd>& QuestsChecker::FreeResources() { return known->FreeResources; }

}  // namespace quests

SERVICE(quests::QuestsChecker)
