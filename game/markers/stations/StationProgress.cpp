#include "game/markers/stations/StationProgress.h"

#include <array>
#include <cstdio>

namespace markers {

bool BaseCellProgress::Actualize(std::int64_t now) {
    IsProduce = now < End;
    if (!IsProduce) {
        Progress = 1;
        return true;
    }
    if (now < Start) {
        Progress = 0;
        return false;
    }
    const std::int64_t left = End - now;
    Minutes = static_cast<int>(left / TickToSecond / 60);
    Second = static_cast<int>(left / TickToSecond % 60);
    Progress = 1 - static_cast<float>(left) / static_cast<float>(End - Start);
    return false;
}

std::string BaseCellProgress::TimeLeft() const {
    std::array<char, 24> text{};
    std::snprintf(text.data(), text.size(), "%02d:%02d", Minutes, Second);
    return text.data();
}

bool CellProgress::operator<(const CellProgress& other) const {
    if (IsEmpty || other.IsEmpty) return !IsEmpty;
    const bool runs = SecondsLeft() >= 1, otherRuns = other.SecondsLeft() >= 1;
    return runs && otherRuns ? End < other.End : runs && !otherRuns;
}

}  // namespace markers
