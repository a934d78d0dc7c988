#pragma once
#include "engine/core/Fields.h"

namespace building {

// How far the player is with carrying a piece elsewhere: the observable "ReplaceCondition".
ENUM(ReplaceCondition, None, Init, Choose)

}  // namespace building
