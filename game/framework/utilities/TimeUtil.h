#pragma once
// Readings of clocks and the labels of all countdowns.

#include "engine/core/Signal.h"

#include <cstdint>
#include <string>

namespace engine {
class Clock;
class Web;
}  // namespace engine

namespace framework {

struct TimeUtil {
    static std::int64_t GetSeconds(const engine::Clock& clock);       // tenths of a second of local time, in truth
    static std::int64_t GetUtcSeconds(const engine::Clock& clock);    // since 1970
    static std::int64_t GetMilliseconds(const engine::Clock& clock);  // tenths of a millisecond

    // "02:05", and from an hour on "25:01:01".
    static std::string GetHMS(int seconds);
    static std::string GetHMSOfTicks(std::int64_t ticks);
    // Hours and minutes.
    static std::string GetHM(int seconds);
    // Seconds and ticks differ by name, never by the width of a number.
    static std::string GetHMS(std::int64_t) = delete;
    static std::string GetHM(std::int64_t) = delete;

    // Seconds since 1970 as the service tells them; 0 when they can't be read, -1 when nothing came.
    static void GetTimeByInternet(engine::Web& web, const std::string& service, engine::Callback<int> result);
};

// Counts down in real time, from the program's start until it is reset.
class Countdown {
public:
    Countdown(const engine::Clock& clock, float period) : Period(period), _clock(clock) {}
    float Period;
    float Remains() const;
    bool Finished() const { return Remains() < 0.01f; }
    void Finish() { _time = -Period; }
    void Reset();

protected:
    const engine::Clock& _clock;

private:
    double _time = 0;
};

namespace utils {

// TimeUtil by its older names.
struct TimeUtil {
    static constexpr auto getSeconds = &framework::TimeUtil::GetSeconds;
    static constexpr auto getMilliseconds = &framework::TimeUtil::GetMilliseconds;
    static constexpr auto getTimeByInternet = &framework::TimeUtil::GetTimeByInternet;
};

// A countdown that is over only when nothing at all remains.
class Timer : private Countdown {
public:
    using Countdown::Countdown, Countdown::Remains, Countdown::Reset;
    bool Finished() const { return Remains() == 0; }
    float GetTime() const;  // since the program's start
};

}  // namespace utils

struct LongUtils {
    static std::int64_t Max(std::int64_t a, std::int64_t b) { return a > b ? a : b; }
    static std::int64_t Min(std::int64_t a, std::int64_t b) { return a < b ? a : b; }
    static std::string& Zero(std::string& text, std::int64_t value);  // with a leading 0 up to 9
    static std::string FormatTime(std::int64_t seconds);              // 01:02:03, 02:05, 45s; empty for none
};

}  // namespace framework
