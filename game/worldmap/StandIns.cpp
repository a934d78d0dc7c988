// Whoever writes one of these classes gives it a file of its own, with its own line.

#include "engine/container/Service.h"
#include "game/worldmap/menumap/MapEventsManager.h"

STAND_IN(worldmap::MapEventsManager)
