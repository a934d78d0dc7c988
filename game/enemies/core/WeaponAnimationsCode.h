#pragma once
#include "engine/core/Fields.h"

namespace enemies {

// How a weapon is held: the animator's ToolID in a fight.
ENUM(WeaponAnimationsCode, Axe = 1, Spear = 3, Pistol = 8, Rifle = 9)

}  // namespace enemies
