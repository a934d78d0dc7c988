#include "game/stations/upgrades/StationUpgradeSuccessfully.h"

#include "engine/container/Service.h"

STAND_IN(stations::StationUpgradeSuccessfully)
