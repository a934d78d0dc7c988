#include "game/worldmap/map/LocationMapManager.h"

#include "engine/container/Service.h"

STAND_IN(worldmap::LocationMapManager)
