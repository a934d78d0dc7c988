#include "game/creatures/monster/MonsterManager.h"

#include "engine/container/Service.h"

STAND_IN(creatures::MonsterManager)
