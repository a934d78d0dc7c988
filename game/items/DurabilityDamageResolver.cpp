#include "game/items/DurabilityDamageResolver.h"

#include "engine/container/Service.h"

STAND_IN(items::DurabilityDamageResolver)
