#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// The parts of a moment, local or UTC as its ticks were. Ticks count 100 ns since the start of year 1.
struct Date {
    static constexpr std::int64_t TicksPerSecond = 10'000'000;

    int Year = 1, Month = 1, Day = 1, Hour = 0, Minute = 0, Second = 0;
    int Fraction = 0;  // ticks beyond the second

    static Date Of(std::int64_t ticks);
    std::int64_t Ticks() const;
    int DayOfYear() const;                               // 1 is New Year
    int DayOfWeek() const;                               // 0 is Sunday
    std::string Format(std::string_view pattern) const;  // "yyyy-MM-dd HH:mm:ss", also within a text's Format
    bool operator==(const Date&) const = default;

    static std::optional<std::int64_t> FromUnix(std::int64_t seconds);  // none outside the years 1 to 9999
    static std::int64_t ToUnix(std::int64_t ticks);                     // whole seconds since 1970
    static std::int64_t SecondsSince1601(std::int64_t ticks);
};

}  // namespace engine
