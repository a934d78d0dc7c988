#include "game/craft/study/RecipeStudyService.h"

#include "engine/container/Service.h"

STAND_IN(craft::RecipeStudyService)
