/*
 * Decides whether the recall button and the portal stay hidden in "Loc_Corridor", by test group
 * and by progress in the "GasFinder" quest. The gate starts closed, is set from the first quest
 * list that arrives, and can be opened later by a statistics key. Opened tells listeners of the
 * change.
 */
#include "game/world/recall/RecallGate.h"

#include "engine/container/Service.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/world/places/MapLocationManager.h"

#include <utility>

namespace world {

RecallGate::RecallGate(app::AbTestManager& tests, quests::ModernQuestsChange& questsChange,
                       app::StatisticsHappened& happened)
    : _questsChange(questsChange) {
    const app::AbTestGroupName group = tests.GetGroupForTest("CorridorRecallTest");
    _hidesPortal = group == app::AbTestGroupName::TeleportRecallBroken;
    _hidesButton = _hidesPortal || group == app::AbTestGroupName::RecallBroken;
    // In the other groups _isClosed stays true for good, which hides nothing because both flags
    // are false.
    if (!_hidesButton) return;
    questsChange.Listen(this, &RecallGate::OnQuests);
    happened.Listen(this, [this](const std::string& key, int) {
        // The exchange makes Opened fire only if the gate was still closed.
        if (key == "GasFinder.finish.2" && std::exchange(_isClosed, false)) Opened.Fire();
    });
}
bool RecallGate::IsThere() { return *MapLocationManager::CurrentLocation == "Loc_Corridor"; }

void RecallGate::OnQuests(const std::vector<quests::FullInfoQuest>& quests) {
    // Only the first list counts.
    _questsChange.Unlisten(this);
    _isClosed = false;
    for (const quests::FullInfoQuest& quest : quests) {
        if (quest.Uid() != "GasFinder" || quest.SaveValue->State == quests::ModernQuestState::Completed) continue;
        // Closed if the quest is not running, or if it runs with "start_travel_to_base" still to
        // be done.
        _isClosed = quest.SaveValue->State != quests::ModernQuestState::Run;
        for (const quests::Condition& step : quest.SaveValue->Remaining)
            _isClosed |= step.AnalyticsKey == "start_travel_to_base" && !step.IsDone();
    }
    if (!_isClosed) Opened.Fire();
}

}  // namespace world

SERVICE(world::RecallGate)
