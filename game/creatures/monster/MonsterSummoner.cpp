#include "game/creatures/monster/MonsterSummoner.h"

#include "engine/container/Service.h"

STAND_IN(creatures::MonsterSummoner)
