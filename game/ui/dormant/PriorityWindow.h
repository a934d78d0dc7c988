#pragma once
#include "engine/core/Fields.h"

namespace ui {

ENUM(WindowNames, NoShowNow, StartOffer)

struct PriorityWindow {  // the window that goes before others
    WindowNames Current = WindowNames::NoShowNow;
    FIELDS(Current)
};

}  // namespace ui
