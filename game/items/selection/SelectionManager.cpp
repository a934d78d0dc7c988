#include "game/items/selection/SelectionManager.h"

#include "engine/container/Service.h"

STAND_IN(items::SelectionManager)
