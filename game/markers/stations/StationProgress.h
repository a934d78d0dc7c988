#pragma once
// What a station's sign tells. Times are ticks of 100 ns.

#include <cstdint>
#include <optional>
#include <string>
#include <vector>

namespace markers {

struct BaseCellProgress {
    static constexpr std::int64_t TickToSecond = 10'000'000;

    std::int64_t Start = 0, End = 0;
    bool IsProduce = false;
    float Progress = 0;           // from 0 to 1
    int Minutes = 0, Second = 0;  // that are left, also after its end as they last were

    void Init(std::int64_t start, std::int64_t duration) { Start = start, End = start + duration; }
    bool Actualize(std::int64_t now);  // true when it is finished
    int SecondsLeft() const { return Minutes * 60 + Second; }
    std::string TimeLeft() const;  // "00:05"
};

struct CellProgress : BaseCellProgress {
    bool IsEmpty = false;
    std::string Icon;  // of what lies or cooks there
    int Cell = -1;     // of the station's output, if the icon is to be looked up there
    bool operator<(
        const CellProgress& other) const;  // running ones first, the next to end before others; empty ones last
};

struct StationProgress {
    bool IsInit = false;         // has been brought up to date
    bool IsNeedSort = false;     // all cells are to be drawn anew
    bool IsEmpty = true;         // the sign is at rest
    bool IsTimerActive = false;  // something cooks
    std::optional<BaseCellProgress> Main{};
    std::vector<CellProgress> Cells{};
};

}  // namespace markers
