#include "game/items/backpack/PutInPlayerManager.h"

#include "engine/container/Service.h"

STAND_IN(items::PutInPlayerManager)
