#pragma once
#include "game/framework/tables/Table.h"

#include <vector>

namespace stations {

// One more process for a time.
struct ProcessTimer {
    int Time = 0;  // seconds
    int Cost = 0;  // dublons; 0: a video
    FIELDS(Time, Cost)
};

struct ProcessesSettings final : engine::Trackable {
    int Start = 5, StartBonusA = 6, StartBonusB = 6;
    int Finish = 8;  // with so many no more are sold
    std::vector<ProcessTimer> timers;
    FIELDS(Start, StartBonusA, StartBonusB, Finish, timers)
};

}  // namespace stations
