#include "game/craft/recipes/BlockRecipesService.h"

#include "engine/container/Service.h"

STAND_IN(craft::BlockRecipesService)
