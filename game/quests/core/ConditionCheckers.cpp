#include "game/quests/core/ConditionCheckers.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/quests/core/IModernQuestSaver.h"

namespace quests {
namespace {

engine::Callback<std::string, int> Counting(const engine::Trackable* owner, ConditionCheckerUtil& util,
                                            EQuestTask task) {
    return {owner, [&util, task](const std::string& key, int value) {
                if (util.CheckConditions(key, value, task)) util.ChangeQuests();
            }};
}

}  // namespace

StatisticsConditionChecker::StatisticsConditionChecker(ConditionCheckerUtil& util, app::StatisticsHappened& happened) {
    happened.Listen(Counting(this, util, EQuestTask::StatisticsEvent));
}

CheckStatisticsConditionChecker::CheckStatisticsConditionChecker(ConditionCheckerUtil& util,
                                                                 app::StatisticsHappened& happened,
                                                                 app::StatisticsManager& statistics)
    : _util(util), _statistics(statistics) {
    happened.Listen(Counting(this, util, EQuestTask::CheckStatisticsEvent));
}
void CheckStatisticsConditionChecker::CheckOnStart(const FullInfoQuest& quest, ConditionCheckerUtil::Tell tell) {
    const auto total = [this](const std::string& key) { return engine::ToInt(_statistics.GetEntry(key).Total); };
    _util.CheckAmounts(quest, EQuestTask::CheckStatisticsEvent, total, tell);
}

CheckItemsConditionChecker::CheckItemsConditionChecker(ConditionCheckerUtil& util, app::ItemsRefresh& refresh,
                                                       IModernQuestSaver& saver,
                                                       items::PlayerBackpacksManager& backpacks)
    : _util(util), _saver(saver), _backpacks(backpacks) {
    refresh.Listen(this, &CheckItemsConditionChecker::OnRefresh);
}
bool CheckItemsConditionChecker::Check(const FullInfoQuest& quest, ConditionCheckerUtil::Tell tell) {
    const auto held = [this](const std::string& item) {
        return _backpacks.GetInventoryWithBags().Count(item) + _backpacks.GetBelt().Count(item) +
               _backpacks.GetEquipment().Count(item);
    };
    return _util.CheckAmounts(quest, EQuestTask::CheckItems, held, tell);
}
void CheckItemsConditionChecker::OnRefresh() {
    bool hasChanged = false;
    for (const FullInfoQuest& quest : _saver.GetFullInfo())
        if (Check(quest, ConditionCheckerUtil::Tell::Everybody)) {
            hasChanged = true;
            _util.EndIfDone(quest);
        }
    if (hasChanged) _util.ChangeQuests();
}

}  // namespace quests

SERVICE(quests::StatisticsConditionChecker)
SERVICE(quests::CheckStatisticsConditionChecker)
SERVICE(quests::CheckItemsConditionChecker)
