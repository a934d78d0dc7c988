#include "game/craft/recipes/RecipesState.h"

#include "engine/container/Service.h"

STAND_IN(craft::RecipesState)
