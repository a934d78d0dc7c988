#pragma once
// These count what quests ask for, one class for each EQuestTask.

#include "game/quests/core/ConditionCheckerUtil.h"

namespace app {
class StatisticsManager;
struct ItemsRefresh;
struct StatisticsHappened;
}  // namespace app
namespace items {
class PlayerBackpacksManager;
}

namespace quests {

// Counts what happens from now on.
class StatisticsConditionChecker final : public engine::Implements<> {
public:
    StatisticsConditionChecker(ConditionCheckerUtil& util, app::StatisticsHappened& happened);
};

// Counts what happens, and what has ever happened.
class CheckStatisticsConditionChecker final : public engine::Implements<IConditionChecker> {
public:
    CheckStatisticsConditionChecker(ConditionCheckerUtil& util, app::StatisticsHappened& happened,
                                    app::StatisticsManager& statistics);
    void CheckOnStart(const FullInfoQuest& quest, ConditionCheckerUtil::Tell tell) override;

private:
    ConditionCheckerUtil& _util;
    app::StatisticsManager& _statistics;
};

// Counts what the player carries: in his backpack and its bags, in his hands, on his body.
class CheckItemsConditionChecker final : public engine::Implements<IConditionChecker> {
public:
    CheckItemsConditionChecker(ConditionCheckerUtil& util, app::ItemsRefresh& refresh, IModernQuestSaver& saver,
                               items::PlayerBackpacksManager& backpacks);
    void CheckOnStart(const FullInfoQuest& quest, ConditionCheckerUtil::Tell tell) override { Check(quest, tell); }

private:
    void OnRefresh();
    bool Check(const FullInfoQuest& quest, ConditionCheckerUtil::Tell tell);
    ConditionCheckerUtil& _util;
    IModernQuestSaver& _saver;
    items::PlayerBackpacksManager& _backpacks;
};

}  // namespace quests
