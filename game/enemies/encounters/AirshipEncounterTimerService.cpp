/*
 * Counts the running timers down and ends those whose time is up, firing their statistic first and
 * calling their callback after it.
 */
#include "game/enemies/encounters/AirshipEncounterTimerService.h"

#include "engine/time/Clock.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/FightPause.h"

#include <algorithm>

namespace enemies {

void AirshipEncounterTimerService::Tick() {
    if (_fightPause.Rests()) return;
    for (Timer& each : _timers) each.Left.Time -= _clock.Delta();
    const auto isOver = [](const Timer& each) { return each.Left.Time <= 0; };
    for (auto next = std::ranges::find_if(_timers, isOver); next != _timers.end();
         next = std::ranges::find_if(_timers, isOver)) {  // one that ends may forget the others
        // The timer is copied out and erased before it calls anything, since its callback may
        // start or clear timers and so invalidate the iterator. A timer started there with no time
        // left still ends in this same Tick.
        const Timer timer = *next;
        _timers.erase(next);
        if (!timer.Left.Event.empty()) _statisticsAdd.Fire(timer.Left.Event, 1);
        timer.OnEnd();
    }
}

}  // namespace enemies

SERVICE(enemies::AirshipEncounterTimerService)
