#include "game/worldmap/map/PickablePool.h"

#include "engine/container/Service.h"

STAND_IN(worldmap::PickablePool)
STAND_IN(worldmap::ToolTargetPool)
