#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

void Clock::Advance(double realSeconds) {
    ++_frame;
    _real += realSeconds;
    _utcTicks += static_cast<std::int64_t>(realSeconds * TicksPerSecond);
    _realDelta = static_cast<float>(realSeconds);
    const double game = std::min(realSeconds, LongestFrame) * _scale;
    _delta = static_cast<float>(game);
    _game += game;
}

bool Clock::TakeStep() {
    if (_fixed + Step > _game) return false;
    _fixed += Step;
    return true;
}

}  // namespace engine
