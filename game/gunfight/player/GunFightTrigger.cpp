/*
 * Registers the trigger component, whose members are all in its header.
 */
#include "game/gunfight/player/GunFightTrigger.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

COMPONENT(gunfight::GunFightTrigger)
