/*
 * Works out when a new noon-to-noon day has begun and then has the idols refreshed. Two map
 * signals lead to Ask(), which requests the server's time and keeps its distance from the device's
 * clock. The day found is compared with the saved one, so a day sets off the refresh once, also
 * across restarts. GetRemainingTime() builds on the same distance and the same saved day.
 */
#include "game/loot/treasures/TreasureDayTimerManager.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/app/server/GetServerTime.h"
#include "game/offers/idols/RefreshIdols.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

#include <algorithm>

namespace loot {

constexpr int Noon = 12;
constexpr double PatienceInSeconds = 10;

TreasureDayTimerManager::TreasureDayTimerManager(TreasureDayTimerManagerNeeds needs)
    : TreasureDayTimerManagerNeeds(std::move(needs)) {
    _mapLocationCreated.Listen(this, [this](const std::string&, engine::SceneObject&) { Ask(); });
    _downToSurface.Listen(this, [this](const std::string&, engine::SceneObject&) { Ask(); });
}

std::int64_t TreasureDayTimerManager::Now() const { return _clock.LocalTicks() + _ahead; }

void TreasureDayTimerManager::Ask() {
    _again.Cancel();
    // The repeat is set before the question goes out, so a lost answer leads to a new try after 10
    // real seconds. An answer cancels it, even a failed one.
    _again = _later.In(this, PatienceInSeconds, &TreasureDayTimerManager::Ask, engine::Timing::Real);
    _getServerTime.GetTime({this, [this](std::int64_t utc, app::TopTableIOResult result) {
                                _again.Cancel();
                                if (result != app::TopTableIOResult::Ok) return;
                                _ahead = _clock.ToLocal(utc) - _clock.LocalTicks();
                                // A day lasts from noon to noon, also one whose beginning he has missed.
                                constexpr std::int64_t half = Noon * 60 * 60 * engine::Date::TicksPerSecond;
                                // Taking off half a day moves the change of date to noon: 11:00 on
                                // 5 March still counts as 4 March, 13:00 as 5 March.
                                const int day = engine::Date::Of(Now() - half).DayOfYear();
                                if (day == *_lastDayOfYear) return;
                                *_lastDayOfYear = day;
                                _lastDayOfYear.Save();
                                _refreshIdols.Fire();
                            }});
}

std::int64_t TreasureDayTimerManager::GetRemainingTime() const {
    constexpr std::int64_t day = 24 * 60 * 60 * engine::Date::TicksPerSecond;
    const engine::Date now = engine::Date::Of(Now());
    const engine::Date noon{.Year = now.Year, .Month = now.Month, .Day = now.Day, .Hour = Noon};
    const bool isToday = now.DayOfYear() == *_lastDayOfYear;
    // With today's day begun, at 13:00, this is tomorrow's noon, 23 hours off. At 10:00 with
    // yesterday's day saved it is today's noon, 2 hours off. Past a noon that has not been counted
    // yet the difference is negative and becomes 0.
    return std::max<std::int64_t>(noon.Ticks() + (isToday ? day : 0) - Now(), 0);
}

}  // namespace loot

SERVICE(loot::TreasureDayTimerManager)
