#pragma once
#include "engine/core/Fields.h"

namespace world {

// The names are the keys by which the map looks up how each is drawn.
ENUM(MapMarkerType, Resource, FreeResource, Container, CorpsePlayer, CorpseNpc, Npc, Enemy, Didive, Building,
     NpcWithQuest, Portal)

}  // namespace world
