#include "game/world/recall/RecallHook.h"

#include "engine/container/Service.h"

STAND_IN(actions::RecallHook)
