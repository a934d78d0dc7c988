#pragma once

namespace framework {

// The price, in dublons, of finishing something at once that would take so many seconds.
struct Cost {
    static float Get(float seconds);
    static int GetInt(float seconds);
};

}  // namespace framework
