#include "game/world/flight/Switchers.h"

#include "engine/container/Service.h"

STAND_IN(actions::Switchers)
