#include "game/worldmap/map/MapManager.h"

#include "engine/container/Service.h"

STAND_IN(worldmap::MapManager)
