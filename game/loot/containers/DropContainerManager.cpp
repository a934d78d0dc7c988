#include "game/loot/containers/DropContainerManager.h"

#include "engine/container/Service.h"

STAND_IN(loot::DropContainerManager)
