#pragma once
#include <string>

namespace world {

// Lengths of time as analytics groups them.
struct TimeManager {
    static std::string RoundTime(double seconds);  // the next of 5, 10, 15, 30, 60, 120, 600, 1200; "NaN" beyond
};

}  // namespace world
