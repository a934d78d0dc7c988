#include "game/stations/processes/ProcessesManager.h"

#include "engine/container/Service.h"

STAND_IN(stations::ProcessesManager)
