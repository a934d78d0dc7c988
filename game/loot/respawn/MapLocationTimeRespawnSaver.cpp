#include "game/loot/respawn/MapLocationTimeRespawnSaver.h"

#include "engine/container/Service.h"

STAND_IN(loot::MapLocationTimeRespawnSaver)
