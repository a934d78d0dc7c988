#include "game/npc/artefacts/ArtefactContainerManager.h"

#include "engine/container/Service.h"

STAND_IN(npc::ArtefactContainerManager)
