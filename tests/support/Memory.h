#pragma once
#include <fstream>

namespace engine {

// Megabytes of the machine's memory that this program holds now.
inline double Megabytes() {
    double all = 0, resident = 0;  // in pages
    std::ifstream("/proc/self/statm") >> all >> resident;
    return resident * 4096 / 1e6;
}

}  // namespace engine
