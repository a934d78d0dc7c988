#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace actions {

ENUM(NoiseType, Move, Jump, HitAxeTree, HitAxeCactus, HitPickaxe, OpenDrop, ShootPistol, ShootRifle, Bait, ShootBow,
     HitMelee)
struct NoiseHappened : engine::Signal<NoiseType> {};

}  // namespace actions
