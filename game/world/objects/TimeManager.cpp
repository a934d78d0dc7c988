/*
 * Returns the first bound strictly above the given seconds, so 5 gives "10" and 1200 gives "NaN".
 */
#include "game/world/objects/TimeManager.h"

namespace world {

std::string TimeManager::RoundTime(double seconds) {
    for (const int bound : {5, 10, 15, 30, 60, 120, 600, 1200})
        if (bound > seconds) return std::to_string(bound);
    return "NaN";
}

}  // namespace world
