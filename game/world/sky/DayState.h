#pragma once
#include "engine/core/Fields.h"

namespace world {

ENUM(DayState, None, Day, Night)  // the observable "Day"

}  // namespace world
