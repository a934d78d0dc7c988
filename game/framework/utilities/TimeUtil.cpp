/*
 * Reads clocks, asks a web service for the time and writes durations as labels. Countdown keeps
 * only the moment it began and works out the rest when asked, so it needs no update each frame.
 * The two kinds of label differ below a minute: 45 seconds are "00:45" from GetHMS and "45s" from
 * FormatTime.
 */
#include "game/framework/utilities/TimeUtil.h"

#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "engine/web/Web.h"

#include <algorithm>

namespace framework {
namespace {

constexpr std::int64_t Second = engine::Clock::TicksPerSecond;

}  // namespace

std::int64_t TimeUtil::GetSeconds(const engine::Clock& clock) { return clock.LocalTicks() / 1'000'000; }
std::int64_t TimeUtil::GetMilliseconds(const engine::Clock& clock) { return clock.LocalTicks() / 1'000; }
std::int64_t TimeUtil::GetUtcSeconds(const engine::Clock& clock) {
    // The added half second moves each change of the result half a second earlier.
    return engine::Date::ToUnix(clock.UtcTicks() + Second / 2);
}

std::string TimeUtil::GetHMS(int seconds) {
    const int hours = seconds / 3600, minutes = seconds / 60 % 60, rest = seconds % 60;
    return hours == 0 ? engine::Format("{0:D2}:{1:D2}", minutes, rest)
                      : engine::Format("{0:D2}:{1:D2}:{2:D2}", hours, minutes, rest);
}
std::string TimeUtil::GetHM(int seconds) { return engine::Format("{0:D2}:{1:D2}", seconds / 3600, seconds / 60 % 60); }
// Divides before narrowing: an hour of ticks doesn't fit an int, its 3600 seconds do.
std::string TimeUtil::GetHMSOfTicks(std::int64_t ticks) { return GetHMS(int(ticks / Second)); }

void TimeUtil::GetTimeByInternet(engine::Web& web, const std::string& service, engine::Callback<int> result) {
    // %25 is an escaped percent sign, so the service is asked for the format %s.
    web.Get(service + "/utc/now?format=%25s", {&web, [result](const engine::WebAnswer& answer) {
                                                   int seconds = 0;
                                                   engine::Parse(engine::Trim(answer.Body), seconds);
                                                   // A failed answer that still has a body is read like
                                                   // a good one.
                                                   result(answer.Ok() || !answer.Body.empty() ? seconds : -1);
                                               }});
}

// With a Period of 5, reset at 10, there are 3 left at 12 and 0 from 15 on. Finish sets _time to
// -Period, which leaves nothing above 0.
float Countdown::Remains() const { return std::max(float(Period - (_clock.Real() - _time)), 0.f); }
void Countdown::Reset() { _time = _clock.Real(); }
float utils::Timer::GetTime() const { return float(_clock.Real()); }

std::string& LongUtils::Zero(std::string& text, std::int64_t value) {
    return text.append(value <= 9 ? "0" : "").append(engine::ToText(value));
}

std::string LongUtils::FormatTime(std::int64_t seconds) {
    if (seconds <= 0) return "";
    if (seconds < 60) return engine::ToText(seconds) + "s";
    std::string text;
    // Hours show only from 3600 on: 3605 gives "01:00:05", 125 gives "02:05".
    if (seconds >= 3600) Zero(text, seconds / 3600) += ":";
    Zero(text, seconds / 60 % 60) += ":";
    return Zero(text, seconds % 60);
}

}  // namespace framework
