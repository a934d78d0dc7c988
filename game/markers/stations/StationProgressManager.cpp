#include "game/markers/stations/StationProgressManager.h"

#include "engine/container/Service.h"

STAND_IN(markers::StationProgressManager)
