#include "game/stations/model/StationManager.h"

#include "engine/container/Service.h"

STAND_IN(stations::StationManager)
