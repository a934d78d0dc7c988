#include "game/items/InventoryServices.h"

#include "engine/container/Service.h"

STAND_IN(items::InventoryInfoManagerNEW)
STAND_IN(items::PutInPlayerManager)
