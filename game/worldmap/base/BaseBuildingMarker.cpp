#include "game/worldmap/base/BaseBuildingMarker.h"

#include "engine/scene/ComponentType.h"

COMPONENT(worldmap::BaseBuildingMarker)
