#include "game/npc/spawning/NpcSpawnSystem.h"

#include "engine/container/Service.h"

STAND_IN(npc::NpcSpawnSystem)
