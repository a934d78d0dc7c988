#include "game/building/pieces/ConstructionSourceForRaft.h"

#include "engine/container/Service.h"

STAND_IN(building::ConstructionSourceForRaft)
