#include "game/items/backpack/InventoryInfoManagerNEW.h"

#include "engine/container/Service.h"

STAND_IN(items::InventoryInfoManagerNEW)
