#include "game/creatures/managers/EnemyFabric.h"

#include "engine/container/Service.h"

STAND_IN(creatures::EnemyFabric)
