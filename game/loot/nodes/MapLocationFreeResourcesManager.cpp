#include "game/loot/nodes/MapLocationFreeResourcesManager.h"

#include "engine/container/Service.h"

STAND_IN(loot::MapLocationFreeResourcesManager)
