#pragma once

namespace framework {

// What it costs to finish at once what would take so many seconds: a price in dublons.
struct Cost {
    static float Get(float seconds);
    static int GetInt(float seconds);
};

}  // namespace framework
