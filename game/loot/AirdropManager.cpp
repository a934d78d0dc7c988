#include "game/loot/AirdropManager.h"

#include "engine/container/Service.h"

STAND_IN(loot::AirdropManager)
