#include "game/world/places/LocationInteractionsProxy.h"

#include "engine/container/Service.h"

SERVICE(world::LocationInteractionsProxy)
