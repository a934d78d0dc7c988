#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace engine {

// The parts of a count of 100 ns since the start of year 1.
class DateTime {
public:
    DateTime() = default;
    explicit DateTime(std::int64_t ticks) : _ticks(ticks) {}
    static DateTime Of(int year, int month, int day, int hour = 0, int minute = 0, int second = 0);

    std::int64_t Ticks() const { return _ticks; }
    int Year() const { return Date().year; }
    int Month() const { return Date().month; }  // from 1
    int Day() const { return Date().day; }      // from 1
    int DayOfYear() const;                      // from 1
    int Hour() const { return int(_ticks / Hours % 24); }
    int Minute() const { return int(_ticks / Minutes % 60); }
    int Second() const { return int(_ticks / Seconds % 60); }

    std::string Format(std::string_view pattern) const;  // "HH:mm:ss", "yyyy-MM-dd"
    auto operator<=>(const DateTime&) const = default;

private:
    static constexpr std::int64_t Seconds = 10'000'000, Minutes = 60 * Seconds, Hours = 60 * Minutes, Days = 24 * Hours;
    struct Parts {
        int year, month, day;
    };
    Parts Date() const;
    std::int64_t _ticks = 0;
};

}  // namespace engine
