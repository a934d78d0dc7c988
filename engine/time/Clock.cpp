#include "engine/time/Clock.h"

#include <algorithm>

namespace engine {

void Clock::Advance(double realSeconds) {
    ++_frame;
    _real += realSeconds;
    _realDelta = static_cast<float>(realSeconds);
    const double game = std::min(realSeconds, LongestFrame) * _scale;
    _delta = static_cast<float>(game);
    _game += game;
}

void Clock::AdvanceFolded(double realSeconds) { _real += realSeconds; }

bool Clock::TakeStep() {
    if (static_cast<double>(_steps + 1) * Step > _game) return false;
    ++_steps;
    return true;
}

}  // namespace engine
