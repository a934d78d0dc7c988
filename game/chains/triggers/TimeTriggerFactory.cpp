#include "game/chains/triggers/TimeTriggerFactory.h"

#include "engine/container/Service.h"
#include "game/app/statistics/StatisticsValidators.h"
#include "game/chains/triggers/TimeTriggersData.h"

namespace chains {

std::unique_ptr<TimeTrigger> TimeTriggerFactory::Create(const std::string& uid, const std::string& chain) const {
    const auto make = [&](TimeTrigger::Events events) {
        return std::make_unique<TimeTrigger>(chain, std::move(events), _needs);
    };
    for (const auto& row : _data._effectTriggers)
        if (row._uid == uid)
            return make({.Activate = {row._activateEvent}, .Deactivate = {row._deactivateEffect}, .OfEffects = true});
    for (const auto& row : _data._statisticTriggers)
        if (row._uid == uid)
            return make(
                {.Activate = {row._activateEvent}, .Deactivate = {row._deactivateEffect}, .OfStatistics = true});
    for (const auto& row : _data._combinedTriggers)
        if (row._uid == uid)
            return make({.Activate = row._activateEvents,
                         .Deactivate = row._deactivateEffects,
                         .OfStatistics = true,
                         .OfEffects = true});
    if (_needs._validators.Has(uid)) return make({.OfStatistics = true, .Rule = uid});
    return nullptr;
}

}  // namespace chains

SERVICE(chains::TimeTriggerFactory)
TABLE(chains::TimeTriggersData, "TimeTriggersData")
