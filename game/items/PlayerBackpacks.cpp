#include "game/items/PlayerBackpacks.h"

#include "engine/container/Service.h"

STAND_IN(items::ExtendableBackpackSettings)
STAND_IN(items::PlayerBackpacksManager)
