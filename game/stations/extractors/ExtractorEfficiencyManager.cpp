#include "game/stations/extractors/ExtractorEfficiencyManager.h"

#include "engine/container/Service.h"

STAND_IN(stations::ExtractorEfficiencyManager)
