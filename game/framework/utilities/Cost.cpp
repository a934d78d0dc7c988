#include "game/framework/utilities/Cost.h"

#include "engine/core/Text.h"

namespace framework {

// Single precision, each product rounded before it is added: players see these numbers, and they are the same
// everywhere.
float Cost::Get(float seconds) {
    constexpr float minute = 60, hour = 3600, day = 86400;
    if (seconds <= 0) return 0;
    if (seconds <= minute) return 1;
    if (seconds <= hour) return 2 * (1 + (seconds - minute) * 0.0053672316f);
    if (seconds <= day) return 2 * (20 + (seconds - hour) * 0.0028985508f);
    return 2 * (260 + (seconds - day) * 0.0014274692f);
}

int Cost::GetInt(float seconds) { return engine::RoundToInt(Get(seconds)); }

}  // namespace framework
