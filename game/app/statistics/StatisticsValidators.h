#pragma once
// Rules over several counters, such as "both sharks are killed". Content refers to a rule by its uid.

#include "engine/container/Container.h"
#include "engine/scene/Component.h"

#include <map>
#include <string>

namespace app {

class StatisticsManager;
struct StatisticEntry;

// Gives the rules the counters of all lives.
class StatisticsProxy {
protected:
    explicit StatisticsProxy(StatisticsManager& statisticsManager) : _statisticsManager(statisticsManager) {}
    StatisticEntry GetLocalEntry(const std::string& key) const;
    StatisticEntry GetGlobalEntry(const std::string& key) const;
    double GetTotalLocal(const std::string& key) const;

private:
    StatisticsManager& _statisticsManager;
};

class CustomStatisticsValidators final : public engine::Implements<>, public StatisticsProxy {
public:
    using Rule = bool (CustomStatisticsValidators::*)() const;
    static const std::map<std::string, Rule>& Rules();

    explicit CustomStatisticsValidators(StatisticsManager& statisticsManager) : StatisticsProxy(statisticsManager) {}
    bool IsDone() const;
    bool AirshipEncounterSharksKilled_One() const { return GetSharksKilled() >= 1; }
    bool AirshipEncounterSharksKilled_Two() const { return GetSharksKilled() >= 2; }
    bool IsSharkStageCompleted() const;
    bool IsTrainingEnemyKilled() const;

private:
    double GetSharksKilled() const;
};

class StatisticsValidatorsService final : public engine::Implements<> {
public:
    explicit StatisticsValidatorsService(CustomStatisticsValidators& validators) : _validators(validators) {}
    bool Has(const std::string& uid) const { return CustomStatisticsValidators::Rules().contains(uid); }
    bool IsValid(const std::string& uid) const;  // false without such a rule

private:
    CustomStatisticsValidators& _validators;
};

// Sits on a ghost building, and names the rule after which it can be built.
class StatisticsTriggerComponent final : public engine::Component {
public:
    FIELDS(StatisticsValidatorUid)
    std::string StatisticsValidatorUid;
};

}  // namespace app
