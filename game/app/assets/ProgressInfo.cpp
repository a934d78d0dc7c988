#include "game/app/assets/ProgressInfo.h"

#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "game/framework/localization/Localization.h"

#include <cmath>
#include <utility>

namespace app {

ProgressInfo::ProgressInfo(const engine::Clock& clock) : _clock(clock), _lastLogTime(clock.UtcTicks()) {}

// Keeps one delta a second, however often it is called. Speed is the mean of the latest ones.
void ProgressInfo::SetCurrent(int current) {
    _delta += current - _current;
    _current = current;
    const std::int64_t now = _clock.UtcTicks(), seconds = (now - _lastLogTime) / engine::Clock::TicksPerSecond;
    if (seconds < 1) return;
    _deltaIndex = (_deltaIndex + 1) % INTERP;
    _deltas[static_cast<std::size_t>(_deltaIndex)] = static_cast<int>(std::exchange(_delta, 0) / seconds);
    _lastLogTime = now;
}

void ProgressInfo::SetState(ProgressState state) {
    _current = _delta = 0;
    _deltas.fill(0);
    _deltaIndex = INTERP - 1;
    _lastLogTime = _clock.UtcTicks();
    _state = state;
}

float ProgressInfo::Speed() const {
    if (_state != ProgressState::Downloading) return 0;
    double sum = 0;
    for (int i = 0; i < SPEED_INTERP; ++i)
        sum += _deltas[static_cast<std::size_t>((_deltaIndex - i + INTERP) % INTERP)];
    return static_cast<float>(sum / SPEED_INTERP);
}

int ProgressInfo::TimeLeft() const {
    const float speed = Speed();
    return speed > 0 ? engine::ToInt(static_cast<float>(Total - _current) / speed) : 0;
}

std::string DownloadUtils::SizeToString(float bytes) {
    static constexpr const char* SizesLocale[] = {"B", "KB", "MB", "GB", "TB"};
    int unit = 0;
    for (; bytes > 1024; bytes /= 1024) ++unit;
    return engine::Format("{0} {1}", engine::ToInt(std::floor(bytes)), SizesLocale[std::min(unit, 4)]);
}

std::string FromSecondsToText(int seconds, const framework::LocalizationManager& localization) {
    std::string text;
    int parts = 0;
    auto add = [&](int unit, const char* name) {
        if (parts == 2 || (unit > 1 && seconds < unit)) return;
        text += (parts++ ? " " : "") + engine::ToText(seconds / unit) + localization.Get("Time", name);
        seconds %= unit;
    };
    add(86400, "D"), add(3600, "H"), add(60, "M"), add(1, "S");
    return text;
}

}  // namespace app
