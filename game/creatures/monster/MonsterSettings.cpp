#include "game/creatures/monster/MonsterSettings.h"

TABLE(creatures::MonsterSettings, "MonsterSettings")
