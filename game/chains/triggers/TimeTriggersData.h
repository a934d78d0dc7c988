#pragma once
#include "game/framework/tables/Table.h"

#include <string>
#include <vector>

namespace chains {

struct TimeTriggerValue {
    std::string _uid, _activateEvent, _deactivateEffect;
    FIELDS(_uid, _activateEvent, _deactivateEffect)
};
struct CombinedTimeTriggerValue {
    std::string _uid;
    std::vector<std::string> _activateEvents, _deactivateEffects;
    FIELDS(_uid, _activateEvents, _deactivateEffects)
};

// Start conditions that stand for a span of time.
struct TimeTriggersData final : engine::Trackable {
    std::vector<TimeTriggerValue> _effectTriggers;            // events of the player's state, such as "EnergyBoost.on"
    std::vector<TimeTriggerValue> _statisticTriggers;         // keys of the statistics
    std::vector<CombinedTimeTriggerValue> _combinedTriggers;  // both
    FIELDS(_effectTriggers, _statisticTriggers, _combinedTriggers)
};

}  // namespace chains
