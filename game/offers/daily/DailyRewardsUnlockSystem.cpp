#include "game/offers/daily/DailyRewardsUnlockSystem.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/offers/daily/DailyRewardsState.h"

#include <algorithm>

namespace offers {

constexpr std::int64_t TICKS_PER_DAY = 24 * 60 * 60 * engine::Date::TicksPerSecond;

void DailyRewardsUnlockSystem::Initialize() {
    const std::int64_t now = _clock.LocalTicks();
    if (_state.LastEnterTick() > now) _state.SetLastEnter(now);  // the clock was ahead
    if (_state.LastEnterTick() / TICKS_PER_DAY < now / TICKS_PER_DAY) _state.Unlock(now);
    _nextUnblockTick = now + TICKS_PER_DAY - _state.LastEnterTick() % TICKS_PER_DAY;
}
void DailyRewardsUnlockSystem::Tick() {
    const std::int64_t now = _clock.LocalTicks();
    _nextUnblockTick = std::min(_nextUnblockTick, now + TICKS_PER_DAY);  // it may be set back
    if (now < _nextUnblockTick) return;
    _nextUnblockTick = now + TICKS_PER_DAY;
    _state.Unlock(now);
}
int DailyRewardsUnlockSystem::RemainTime() const {
    return static_cast<int>((_nextUnblockTick - _clock.LocalTicks()) / engine::Date::TicksPerSecond);
}

}  // namespace offers

SERVICE(offers::DailyRewardsUnlockSystem)
