#include "game/items/artefacts/ArtefactCostsData.h"

TABLE(items::ArtefactCostsData, "ArtefactCostsData")
