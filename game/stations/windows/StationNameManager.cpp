#include "game/stations/windows/StationNameManager.h"

STAND_IN(stations::StationNameManager)
