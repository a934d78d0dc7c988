#include "game/world/recall/RecallButtonManager.h"

#include "engine/container/Service.h"

STAND_IN(world::RecallButtonManager)
