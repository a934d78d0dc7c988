#include "game/loot/nodes/MapLocationResourcesManager.h"

#include "engine/container/Service.h"

STAND_IN(loot::MapLocationResourcesManager)
