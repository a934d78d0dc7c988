#include "game/shop/modern/BlockingTimers.h"

#include "engine/container/Service.h"
#include "game/framework/time/TimeProviders.h"

#include <algorithm>

namespace shop {

BlockTimer* BlockingTimers::Find(const std::string& id) const {
    for (std::size_t i = 0; i < std::min(_timers->_keys.size(), _timers->_values.size()); ++i)
        if (_timers->_keys[i] == id) return &_timers->_values[i];
    return nullptr;
}

void BlockingTimers::Set(const std::string& id, int seconds, bool replaces) {
    if (!replaces && RemainingTime(id)) return;
    BlockTimer* timer = Find(id);
    if (!timer) {
        _timers->_values.resize(_timers->_keys.size());
        _timers->_keys.push_back(id);
        timer = &_timers->_values.emplace_back();
    }
    *timer = {seconds, _timeProvider.GetTicks()};
    _timers.Save();
}
int BlockingTimers::RemainingTime(const std::string& id) const {
    BlockTimer* timer = Find(id);
    if (!timer) return 0;
    const std::int64_t now = _timeProvider.GetTicks();
    if (timer->StartPoint > now) timer->StartPoint = now, _timers.Save();  // the device's clock was set back
    const std::int64_t passed = (now - timer->StartPoint) / framework::BaseTimeProvider::TicksPerSecond;
    return static_cast<int>(std::clamp<std::int64_t>(timer->Time - passed, 0, timer->Time));
}

}  // namespace shop

SERVICE(shop::BlockingTimers)
