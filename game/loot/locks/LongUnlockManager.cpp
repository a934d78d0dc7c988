#include "game/loot/locks/LongUnlockManager.h"

#include "engine/container/Service.h"

STAND_IN(loot::LongUnlockManager)
