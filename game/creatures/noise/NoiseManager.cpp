#include "game/creatures/noise/NoiseManager.h"

#include "engine/container/Service.h"

STAND_IN(creatures::NoiseManager)
