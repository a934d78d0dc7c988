#include "game/craft/found/WorldRecipesManager.h"

#include "engine/container/Service.h"

STAND_IN(craft::WorldRecipesManager)
