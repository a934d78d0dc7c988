#include "game/loot/airdrops/AirdropManager.h"

#include "engine/container/Service.h"

STAND_IN(loot::AirdropManager)
