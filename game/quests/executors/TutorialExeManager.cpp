#include "game/quests/executors/TutorialExeManager.h"

#include "game/quests/core/QuestSignals.h"
#include "game/quests/executors/ITutorialExe.h"

namespace quests {

TutorialExeManager::TutorialExeManager(engine::All<ITutorialExe> quests, engine::All<ITutorialExeBySteps> steps,
                                       ModernQuestStart& start, ModernQuestConditionComplete& conditionComplete,
                                       ModernQuestComplete& complete)
    : _quests(std::move(quests)), _steps(std::move(steps)) {
    start.Listen(this, &TutorialExeManager::OnStart);
    conditionComplete.Listen(this, &TutorialExeManager::OnConditionComplete);
    complete.Listen(this, &TutorialExeManager::OnComplete);
}

// An executor that fails holds up no other.
template <class Call>
void TutorialExeManager::EachOf(const FullInfoQuest& quest, Call call) const {
    for (ITutorialExe* each : _quests)
        if (each->Quest() == quest.Uid()) engine::Guarded(quest.Uid().c_str(), [&] { call(*each); });
}
template <class Call>
void TutorialExeManager::EachOfStep(const FullInfoQuest& quest, int step, Call call) const {
    for (ITutorialExeBySteps* each : _steps)
        if (each->Quest() == quest.Uid() && each->StartStepIndex() <= step && step < each->EndStepIndex())
            engine::Guarded(quest.Uid().c_str(), [&] { call(*each); });
}

void TutorialExeManager::OnStart(const FullInfoQuest& quest) {
    EachOf(quest, [&](ITutorialExe& each) { each.StartQuest(quest); });
    EachOfStep(quest, quest.CurrentStep(), [&](ITutorialExeBySteps& each) { each.StartStep(quest); });
}
void TutorialExeManager::OnConditionComplete(const FullInfoQuest& quest, int index) {
    const int next = quest.CurrentStep();
    EachOfStep(quest, index, [](ITutorialExeBySteps& each) { each.EndStep(); });
    EachOfStep(quest, next, [&](ITutorialExeBySteps& each) { each.StartStep(quest); });
}
void TutorialExeManager::OnComplete(const FullInfoQuest& quest) {
    EachOf(quest, [](ITutorialExe& each) { each.EndQuest(); });
}

}  // namespace quests

SERVICE(quests::TutorialExeManager)
