#include "game/actions/ActivityController.h"

#include "engine/container/Service.h"

STAND_IN(actions::ActivityController)
