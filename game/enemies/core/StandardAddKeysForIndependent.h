#pragma once
#include "engine/core/Fields.h"

namespace enemies {

// Numbers that only some enemies' rows have.
ENUM(StandardAddKeysForIndependent, AttackAnimationDelay, WaitTime, PointTime, PercentHpPlayerSlowdown, AttackSlowdown,
     MoveSlowdown, TypeBanAttack, PercentHpPlayerDelay, DistanceToRaft, DelayAttack)

}  // namespace enemies
