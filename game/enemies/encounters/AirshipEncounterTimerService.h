/*
 * Keeps one list of countdowns for the stages of the encounter: a stage hands over a value and a
 * callback, and Tick brings the time down until the timer ends. The list is shared, so whoever
 * clears it also drops what others have started.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/enemies/encounters/AirshipEncounterData.h"

namespace app {
struct StatisticsAdd;
}
namespace creatures {
class FightPause;
}
namespace engine {
class Clock;
}

namespace enemies {

// The timers of an encounter. They stand still while fights rest.
class AirshipEncounterTimerService final : public engine::Implements<engine::ITickable> {
public:
    AirshipEncounterTimerService(engine::Clock& clock, creatures::FightPause& fightPause,
                                 app::StatisticsAdd& statisticsAdd)
        : _clock(clock), _fightPause(fightPause), _statisticsAdd(statisticsAdd) {}
    void StartTimer(const TimerValue& value, engine::Callback<> onEnd = {}) { _timers.push_back({value, onEnd}); }
    // Nothing is fired or called for the timers dropped here.
    void ClearTimers() { _timers.clear(); }
    void Tick() override;

private:
    struct Timer {
        // A copy, so counting it down leaves the configured value as it was.
        TimerValue Left;
        engine::Callback<> OnEnd;
    };
    engine::Clock& _clock;
    creatures::FightPause& _fightPause;
    app::StatisticsAdd& _statisticsAdd;
    std::vector<Timer> _timers;
};

}  // namespace enemies
