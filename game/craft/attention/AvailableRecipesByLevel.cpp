#include "game/craft/attention/AvailableRecipesByLevel.h"

#include "engine/container/Service.h"

STAND_IN(craft::AvailableRecipesByLevel)
