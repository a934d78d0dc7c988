#include "game/worldmap/map/MapPanelManager.h"

#include "engine/container/Service.h"

STAND_IN(worldmap::MapPanelManager)
