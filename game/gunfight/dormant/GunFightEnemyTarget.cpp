/*
 * Registers the GunFightEnemyTarget component, whose code is all in its header.
 */
#include "game/gunfight/dormant/GunFightEnemyTarget.h"

#include "engine/scene/ComponentType.h"

COMPONENT(gunfight::GunFightEnemyTarget)
