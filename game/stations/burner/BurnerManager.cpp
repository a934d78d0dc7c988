#include "game/stations/burner/BurnerManager.h"

#include "engine/container/Service.h"

STAND_IN(stations::BurnerManager)
