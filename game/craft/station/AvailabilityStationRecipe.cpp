#include "game/craft/station/AvailabilityStationRecipe.h"

#include "engine/container/Service.h"

STAND_IN(craft::AvailabilityStationRecipe)
