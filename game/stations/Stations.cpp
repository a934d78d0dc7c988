#include "game/stations/Stations.h"

#include "engine/container/Service.h"

STAND_IN(stations::Stations)
