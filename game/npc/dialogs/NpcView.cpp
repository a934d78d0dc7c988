#include "game/npc/dialogs/NpcView.h"

#include "engine/scene/ComponentType.h"

COMPONENT(npc::NpcView)
