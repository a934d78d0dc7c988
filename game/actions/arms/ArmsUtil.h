#pragma once
#include "engine/core/Life.h"

#include <string>

namespace actions {

class ArmsDrawer;

struct ArmsUtil {
    // Draws an idol and opens it; the more of its kind he has, the more ghosts stand around it.
    static void UseIdol(ArmsDrawer& armsDrawer, const std::string& uid, int ghosts, engine::Callback<> onOpen);
    static void UseRecallHook(ArmsDrawer& armsDrawer, bool enoughStamina, engine::Callback<> onComplete);
};

}  // namespace actions
