#include "game/loot/containers/DropLimitDropContainerManager.h"

#include "engine/container/Service.h"

STAND_IN(loot::DropLimitDropContainerManager)
