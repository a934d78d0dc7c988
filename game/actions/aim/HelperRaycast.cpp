#include "game/actions/aim/HelperRaycast.h"

#include "engine/container/Service.h"

STAND_IN(actions::HelperRaycast)
