#include "game/quests/treasures/TreasurePickSignals.h"

#include "engine/container/Service.h"

STAND_IN(quests::TreasurePickSignals)
