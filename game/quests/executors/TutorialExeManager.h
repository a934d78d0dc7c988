#pragma once
#include "engine/container/Service.h"

namespace quests {

struct FullInfoQuest;
struct ITutorialExe;
struct ITutorialExeBySteps;
struct ModernQuestComplete;
struct ModernQuestConditionComplete;
struct ModernQuestStart;

// Calls the executors of a quest when it begins, when one of its steps is done, and when it ends.
class TutorialExeManager final : public engine::Implements<> {
public:
    TutorialExeManager(engine::All<ITutorialExe> quests, engine::All<ITutorialExeBySteps> steps,
                       ModernQuestStart& start, ModernQuestConditionComplete& conditionComplete,
                       ModernQuestComplete& complete);

private:
    void OnStart(const FullInfoQuest& quest);
    void OnConditionComplete(const FullInfoQuest& quest, int index);
    void OnComplete(const FullInfoQuest& quest);
    template <class Call>
    void EachOf(const FullInfoQuest& quest, Call call) const;
    template <class Call>
    void EachOfStep(const FullInfoQuest& quest, int step, Call call) const;
    const std::vector<ITutorialExe*> _quests;
    const std::vector<ITutorialExeBySteps*> _steps;
};

}  // namespace quests
