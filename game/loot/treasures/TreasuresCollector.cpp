#include "game/loot/treasures/TreasuresCollector.h"

#include "engine/container/Service.h"

STAND_IN(loot::TreasuresCollector)
STAND_IN(loot::TreasureReceiver)
