#include "game/stations/burner/FuelSettings.h"

#include "engine/container/Service.h"

STAND_IN(stations::FuelSettings)
