#include "game/offers/daily/DailyRewardsUnlockSystem.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/offers/daily/DailyRewardsState.h"

#include <iterator>

namespace offers {

constexpr std::int64_t TICKS_PER_DAY = 24 * 60 * 60 * engine::Date::TicksPerSecond;

void DailyRewardsUnlockSystem::Tick() {
    const std::int64_t now = _clock.LocalTicks();
    if (_state.LastEnterTick() > now) _state.SetLastEnter(now);  // the clock was ahead
    if (_state.LastEnterTick() / TICKS_PER_DAY < now / TICKS_PER_DAY) _state.Unlock(now);
}
int DailyRewardsUnlockSystem::RemainTime() const {
    if (_state.NextRewardIdx() >= std::ssize(_state.Rewards())) return 0;
    return static_cast<int>((TICKS_PER_DAY - _clock.LocalTicks() % TICKS_PER_DAY) / engine::Date::TicksPerSecond);
}

}  // namespace offers

SERVICE(offers::DailyRewardsUnlockSystem)
