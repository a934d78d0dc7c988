/*
 * Names the fight parameters; their order also indexes the hints in ArtefactShowerManager.cpp.
 */
#pragma once
#include "engine/core/Fields.h"

namespace items {

ENUM(FightParametersType, Health, Attack, Defence, HitSpeed, CritChance)

}  // namespace items
