#include "game/items/consuming/DurabilityDamageResolver.h"

#include "engine/container/Service.h"

STAND_IN(items::DurabilityDamageResolver)
