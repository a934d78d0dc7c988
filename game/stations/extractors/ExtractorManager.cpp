#include "game/stations/extractors/ExtractorManager.h"

#include "engine/container/Service.h"

STAND_IN(stations::ExtractorManager)
