#include "engine/time/Date.h"

#include "engine/core/Text.h"

#include <algorithm>
#include <chrono>

namespace engine {
namespace {

using namespace std::chrono;
constexpr std::int64_t SecondsADay = 86400;
constexpr sys_days first = year{1} / 1 / 1, last = year{9999} / 12 / 31;
constexpr std::int64_t unixStart = -first.time_since_epoch().count() * SecondsADay;  // in seconds since year 1

sys_days DayOf(const Date& date) {
    return year{date.Year} / month(static_cast<unsigned>(date.Month)) / day(static_cast<unsigned>(date.Day));
}

}  // namespace

Date Date::Of(std::int64_t ticks) {
    ticks = std::clamp<std::int64_t>(ticks, 0, ((last - first).count() + 1) * SecondsADay * TicksPerSecond - 1);
    const std::int64_t seconds = ticks / TicksPerSecond, ofDay = seconds % SecondsADay;
    const year_month_day date(first + days(seconds / SecondsADay));
    return {static_cast<int>(date.year()),
            static_cast<int>(static_cast<unsigned>(date.month())),
            static_cast<int>(static_cast<unsigned>(date.day())),
            static_cast<int>(ofDay / 3600),
            static_cast<int>(ofDay / 60 % 60),
            static_cast<int>(ofDay % 60),
            static_cast<int>(ticks % TicksPerSecond)};
}

std::int64_t Date::Ticks() const {
    const std::int64_t ofDay = (Hour * 60 + Minute) * 60 + Second;
    return ((DayOf(*this) - first).count() * SecondsADay + ofDay) * TicksPerSecond + Fraction;
}

int Date::DayOfYear() const { return static_cast<int>((DayOf(*this) - sys_days(year{Year} / 1 / 1)).count()) + 1; }
int Date::DayOfWeek() const { return static_cast<int>(weekday(DayOf(*this)).c_encoding()); }

std::string Date::Format(std::string_view pattern) const {
    if (pattern.empty()) pattern = "yyyy-MM-dd HH:mm:ss";
    std::string text;
    while (!pattern.empty()) {
        const char letter = pattern[0];
        const std::size_t length = std::min(pattern.find_first_not_of(letter), pattern.size());
        const int value = letter == 'y'   ? (length == 2 ? Year % 100 : Year)
                          : letter == 'M' ? Month
                          : letter == 'd' ? Day
                          : letter == 'H' ? Hour
                          : letter == 'h' ? (Hour + 11) % 12 + 1
                          : letter == 'm' ? Minute
                          : letter == 's' ? Second
                                          : -1;
        if (value < 0)
            text += pattern.substr(0, length);
        else
            text += ToText(value, "D" + ToText(length));
        pattern.remove_prefix(length);
    }
    return text;
}

std::optional<std::int64_t> Date::FromUnix(std::int64_t seconds) {
    const std::int64_t end = ((last - sys_days()).count() + 1) * SecondsADay;
    if (seconds < -unixStart || seconds >= end) return std::nullopt;
    return (seconds + unixStart) * TicksPerSecond;
}

std::int64_t Date::ToUnix(std::int64_t ticks) { return ticks / TicksPerSecond - unixStart; }

std::int64_t Date::SecondsSince1601(std::int64_t ticks) {
    return ticks / TicksPerSecond - (sys_days(year{1601} / 1 / 1) - first).count() * SecondsADay;
}

}  // namespace engine
