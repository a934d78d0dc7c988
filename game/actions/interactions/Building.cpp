#include "game/actions/interactions/Building.h"

#include "engine/container/Service.h"

STAND_IN(actions::Building)
