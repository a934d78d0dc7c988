/*
 * Registers RaycastRules, whose lookup answers null for every layer.
 */
#include "game/actions/taps/RaycastRules.h"

#include "engine/container/Service.h"

STAND_IN(actions::RaycastRules)
