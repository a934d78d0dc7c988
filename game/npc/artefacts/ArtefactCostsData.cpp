/*
 * Registers ArtefactCostsData as the table of that name.
 */
#include "game/npc/artefacts/ArtefactCostsData.h"

TABLE(npc::ArtefactCostsData, "ArtefactCostsData")
