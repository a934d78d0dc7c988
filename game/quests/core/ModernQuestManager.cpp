#include "game/quests/core/ModernQuestManager.h"

#include "game/app/save/SaveFlags.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/quests/core/ConditionCheckerUtil.h"
#include "game/quests/core/EventsSourceForQuests.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ModernQuestProxyFire.h"
#include "game/quests/core/QuestsChecker.h"

namespace quests {

void ModernQuestManager::Initialize() {
    _saver.Load();
    if (app::SaveFlags::SandboxEnabled) return;
    for (FullInfoQuest quest : _saver.GetFullInfo()) {
        const std::string& key = quest.DbValue->StartEvent;
        quest.IsAnnouncedAgain = true;
        if (quest.IsIn(ModernQuestState::Run)) Announce(quest);
        // The quest's key came just before the game ended, or before there was such a quest.
        else if (quest.IsIn(ModernQuestState::PendingStart) && !key.empty() && _statistics.GetEntry(key).Total > 0)
            Run(quest);
    }
    _proxyFire.FireQuestsChange();
    _events.ListenOnEvents({this, &ModernQuestManager::OnStatisticEvents}, {this, &ModernQuestManager::OnExplicitRun});
}

void ModernQuestManager::OnStatisticEvents(const std::string& receivedEvent, int) {
    bool hasStarted = false;
    for (const FullInfoQuest& quest : _saver.GetFullInfo())
        if (quest.IsIn(ModernQuestState::PendingStart) && quest.DbValue->StartEvent == receivedEvent)
            Run(quest), hasStarted = true;
    if (hasStarted) _proxyFire.FireQuestsChange();
}
void ModernQuestManager::OnExplicitRun(const std::string& uid, bool forceLookToMarker) {
    const auto quest = _saver.Get(uid);
    if (!quest || !quest->IsIn(ModernQuestState::PendingStart)) return;
    quest->DbValue->ForceLookToMarker = forceLookToMarker;
    Run(*quest);
    _proxyFire.FireQuestsChange();
}

void ModernQuestManager::Run(const FullInfoQuest& quest) {
    quest.SaveValue->State = ModernQuestState::Run;
    FullInfoQuest begun = quest;
    begun.IsAnnouncedAgain = false;
    Announce(begun);
    _saver.Save();
}

// First what is there is counted, then all hear of the quest, then it ends if nothing is left to do.
void ModernQuestManager::Announce(const FullInfoQuest& quest) {
    if (!quest.IsAnnouncedAgain)
        for (IConditionChecker* checker : _checkers) checker->CheckOnStart(quest, ConditionCheckerUtil::Tell::Nobody);
    _conditions.Announce(quest);
    for (IConditionChecker* checker : _checkers) checker->CheckOnStart(quest, ConditionCheckerUtil::Tell::Everybody);
    _conditions.EndIfDone(quest);
}

void ModernQuestManager::Restart() {
    _saver.Clear();
    _questsChecker.Clear();
}
void ModernQuestManager::ForcedStartQuest(const std::string& uid, ModernQuestState toState) {
    const auto quest = _saver.Get(uid);
    if (!quest) return;
    quest->SaveValue->State = toState;
    _saver.Save();
    _proxyFire.FireQuestsChange();
}
void ModernQuestManager::ForcedStopQuest(const std::string& uid) {
    const auto quest = _saver.Get(uid);
    if (!quest || quest->IsIn(ModernQuestState::PendingStart)) return;
    _saver.Renew(uid);
    _proxyFire.FireQuestsChange();
}

}  // namespace quests

SERVICE(quests::ModernQuestManager)
