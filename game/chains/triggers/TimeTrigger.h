#pragma once
#include "engine/core/Life.h"

#include <string>
#include <vector>

namespace app {
class StatisticsValidatorsService;
struct CharacteristicChanged;
struct StatisticsHappened;
}  // namespace app

namespace chains {

struct TriggerChain;

struct TimeTriggerNeeds {
    using FromContainer = void;
    app::StatisticsHappened& _statisticsHappened;
    app::CharacteristicChanged& _characteristicChanged;
    app::StatisticsValidatorsService& _validators;
    TriggerChain& _triggerChain;
};

// Tells when a chain's time has come, and when it is over: by keys of the statistics, by effects on the player, by
// both, or by a rule over the statistics. It listens from when the chain waits until the chain has ended.
class TimeTrigger final : public engine::Trackable, TimeTriggerNeeds {
public:
    struct Events {
        std::vector<std::string> Activate, Deactivate;
        bool OfStatistics = false, OfEffects = false;
        std::string Rule;  // opens it as soon as this holds, and never closes it
    };
    TimeTrigger(std::string chain, Events events, TimeTriggerNeeds needs)
        : TimeTriggerNeeds(needs), _chain(std::move(chain)), _events(std::move(events)) {}
    void Activate();
    void Deactivate();

private:
    void OnEvent(const std::string& key);

    const std::string _chain;
    const Events _events;
    bool _isActive = false;
};

}  // namespace chains
