#include "game/worldmap/map/LocationInteractionsProxy.h"

#include "engine/container/Service.h"

SERVICE(worldmap::LocationInteractionsProxy)
