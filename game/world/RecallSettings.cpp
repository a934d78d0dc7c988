#include "game/world/RecallSettings.h"

#include "engine/container/Service.h"

STAND_IN(world::RecallSettings)
