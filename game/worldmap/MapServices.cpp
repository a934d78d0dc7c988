#include "game/worldmap/MapServices.h"

#include "engine/container/Service.h"

STAND_IN(worldmap::MapEventsManager)
STAND_IN(worldmap::StationUpgradeConditionsSaver)
STAND_IN(worldmap::BaseBuildingsSaver)
