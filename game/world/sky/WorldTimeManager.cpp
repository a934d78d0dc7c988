#include "game/world/sky/WorldTimeManager.h"

#include "engine/container/Service.h"

STAND_IN(world::WorldTimeManager)
