#include "game/stations/burner/AvailableInventory.h"

#include "engine/container/Service.h"

STAND_IN(stations::AvailableInventory)
