#include "engine/time/DateTime.h"

#include "engine/core/Text.h"

#include <chrono>

namespace engine {
namespace {

constexpr std::chrono::sys_days YearOne = std::chrono::year{1} / 1 / 1;

}  // namespace

DateTime DateTime::Of(int year, int month, int day, int hour, int minute, int second) {
    const std::chrono::sys_days date = std::chrono::year{year} / month / day;
    return DateTime((date - YearOne).count() * Days + hour * Hours + minute * Minutes + second * Seconds);
}

DateTime::Parts DateTime::Date() const {
    const std::chrono::year_month_day date(YearOne + std::chrono::days(_ticks / Days));
    return {int(date.year()), int(unsigned(date.month())), int(unsigned(date.day()))};
}

int DateTime::DayOfYear() const { return int((_ticks - Of(Year(), 1, 1)._ticks) / Days) + 1; }

std::string DateTime::Format(std::string_view pattern) const {
    static constexpr std::pair<std::string_view, int (DateTime::*)() const> parts[] = {
        {"yyyy", &DateTime::Year}, {"MM", &DateTime::Month},   {"dd", &DateTime::Day},
        {"HH", &DateTime::Hour},   {"mm", &DateTime::Minute},  {"ss", &DateTime::Second}};
    std::string text;
    while (!pattern.empty()) {
        std::size_t taken = 0;
        for (auto& [name, part] : parts)
            if (pattern.starts_with(name)) {
                text += ToText((this->*part)(), name.size() == 4 ? "D4" : "D2");
                taken = name.size();
                break;
            }
        if (!taken) text += pattern[0], taken = 1;
        pattern.remove_prefix(taken);
    }
    return text;
}

}  // namespace engine
