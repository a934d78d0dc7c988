#pragma once
#include "engine/time/Routine.h"

#include <string>

namespace actions {

class ArmsDrawer;

struct ArmsUtil {
    // Takes an idol in hand, with so many ghosts of others around it, and ends when it opens, or when that can't be any
    // more: he climbs, nobody knows how to hold it, something else came into his hands.
    static engine::Routine UseIdol(ArmsDrawer& arms, std::string uid, int ghosts);
    static void UseRecallHook(ArmsDrawer& armsDrawer, bool enoughStamina, engine::Callback<> onComplete);
};

}  // namespace actions
