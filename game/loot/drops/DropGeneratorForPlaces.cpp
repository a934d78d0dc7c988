#include "game/loot/drops/DropGeneratorForPlaces.h"

#include "engine/container/Service.h"

STAND_IN(loot::DropGeneratorForPlaces)
