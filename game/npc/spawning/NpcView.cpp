#include "game/npc/spawning/NpcView.h"

#include "engine/scene/ComponentType.h"

COMPONENT(npc::NpcView)
