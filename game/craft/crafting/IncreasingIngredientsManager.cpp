#include "game/craft/crafting/IncreasingIngredientsManager.h"

#include "engine/container/Service.h"

STAND_IN(craft::IncreasingIngredientsManager)
