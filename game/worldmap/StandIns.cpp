// Whoever writes one of these classes gives it a file of its own, with its own line.

#include "engine/container/Service.h"
#include "game/worldmap/base/BaseBuildingMarkersManager.h"
#include "game/worldmap/base/BaseBuildingsManager.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/BaseLocationManager.h"
#include "game/worldmap/base/BiomeManager.h"
#include "game/worldmap/base/StationUpgradeConditionsSaver.h"
#include "game/worldmap/menumap/MapEventsManager.h"

STAND_IN(worldmap::BaseBuildingMarkersManager)
STAND_IN(worldmap::BaseBuildingsManager)
STAND_IN(worldmap::BaseBuildingsSaver)
STAND_IN(worldmap::BaseLocationManager)
STAND_IN(worldmap::BiomeManager)
STAND_IN(worldmap::MapEventsManager)
STAND_IN(worldmap::StationUpgradeConditionsSaver)
