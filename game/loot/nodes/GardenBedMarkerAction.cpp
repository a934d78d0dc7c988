#include "game/loot/nodes/GardenBedMarkerAction.h"

#include "engine/container/Service.h"

STAND_IN(loot::GardenBedMarkerAction)
