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

// Opens a chain's time, and closes it: by keys of the statistics, by effects on the player, by both, or as long as a rule
// over the statistics holds. It listens from when the chain waits until it has ended.
class TimeTrigger final : public engine::Trackable, TimeTriggerNeeds {
public:
    struct Events {
        std::vector<std::string> Activate, Deactivate;
        bool OfStatistics = false, OfEffects = false;
        std::string Rule;  // never closes it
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
