#pragma once
// What an enemy with a mind of its own does now, and what its senses ask it to do.

#include "engine/core/Fields.h"

namespace enemies {

ENUM(IndependentEnemyState, Idle, MoveToWayPoint, MoveToTarget, TargetAttack, Recoil, GetHit, Dead, Retreat,
     KnockedDown)

ENUM(RequestToChangeBanditState, NoNeed, NeedToMoveToWayPoint, NeedToMoveTarget, NeedToAttackTarget, NeedToRetreat,
     TargetLost, NeedToChangeToFirstWeapon, NeedToChangeToSecondWeapon, EnableStrafe, DisableStrafe, SetAggressive,
     SetCalm)

}  // namespace enemies
