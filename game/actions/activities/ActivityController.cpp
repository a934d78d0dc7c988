#include "game/actions/activities/ActivityController.h"

#include "engine/container/Service.h"

STAND_IN(actions::ActivityController)
