#include "game/building/interaction/BuildingInteractionSettings.h"

#include "engine/container/Service.h"

STAND_IN(building::BuildingInteractionSettings)
