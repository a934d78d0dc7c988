#include "game/craft/recipes/AvailableRecipesByLevel.h"

#include "engine/container/Service.h"

STAND_IN(craft::AvailableRecipesByLevel)
