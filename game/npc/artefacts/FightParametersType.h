/*
 * Names the figures that GetParameter and GetDifference can be asked for.
 */
#pragma once
#include "engine/core/Fields.h"

namespace npc {

ENUM(FightParametersType, Health, Attack, Defence, HitSpeed, CritChance)

}  // namespace npc
