#include "game/actions/interactions/Build.h"

#include "engine/container/Service.h"

STAND_IN(actions::Build)
