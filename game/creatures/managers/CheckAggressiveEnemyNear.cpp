#include "game/creatures/managers/CheckAggressiveEnemyNear.h"

#include "engine/container/Service.h"

STAND_IN(creatures::CheckAggressiveEnemyNear)
