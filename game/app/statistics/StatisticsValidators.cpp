#include "game/app/statistics/StatisticsValidators.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsManager.h"

namespace app {

StatisticEntry StatisticsProxy::GetLocalEntry(const std::string& key) const { return _statisticsManager.GetEntry(key); }
StatisticEntry StatisticsProxy::GetGlobalEntry(const std::string& key) const {
    return _statisticsManager.GetEntry(key);
}
double StatisticsProxy::GetTotalLocal(const std::string& key) const { return _statisticsManager.GetEntry(key).Total; }

const std::map<std::string, CustomStatisticsValidators::Rule>& CustomStatisticsValidators::Rules() {
    using Rules = CustomStatisticsValidators;
    static const std::map<std::string, Rule> rules{
        {"AirshipEncounterActivateGhostBuilds", &Rules::IsDone},
        {"AirshipEncounterSharksKilled_One", &Rules::AirshipEncounterSharksKilled_One},
        {"AirshipEncounterSharksKilled_Two", &Rules::AirshipEncounterSharksKilled_Two},
        {"AirshipEncounterSharkStageComplete", &Rules::IsSharkStageCompleted},
        {"TrainingEnemyKilled", &Rules::IsTrainingEnemyKilled}};
    return rules;
}

bool CustomStatisticsValidators::IsDone() const {
    return GetSharksKilled() >= 2 || GetTotalLocal("airshipEncounter.fortificationGrant") >= 1;
}
bool CustomStatisticsValidators::IsSharkStageCompleted() const {
    return GetTotalLocal("ghost.build.built.GhostBuildLeft") >= 1 &&
           GetTotalLocal("ghost.build.built.GhostBuildRight") >= 1;
}
bool CustomStatisticsValidators::IsTrainingEnemyKilled() const {
    return GetTotalLocal("enemy.dead.IslandTrainingBot") >= 1;
}
double CustomStatisticsValidators::GetSharksKilled() const {
    return GetTotalLocal("enemy.dead.AirshipEncounterSharkLeft") +
           GetTotalLocal("enemy.dead.AirshipEncounterSharkRight");
}

bool StatisticsValidatorsService::IsValid(const std::string& uid) const {
    const auto& rules = CustomStatisticsValidators::Rules();
    const auto rule = rules.find(uid);
    return rule != rules.end() && (_validators.*rule->second)();
}

}  // namespace app

COMPONENT(app::StatisticsTriggerComponent)
SERVICE(app::CustomStatisticsValidators)
SERVICE(app::StatisticsValidatorsService)
