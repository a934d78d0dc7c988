#include "game/loot/treasures/TreasuresCreator.h"

#include "engine/container/Service.h"

STAND_IN(loot::TreasuresCreator)
