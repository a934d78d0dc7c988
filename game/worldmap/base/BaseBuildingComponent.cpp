#include "game/worldmap/base/BaseBuildingComponent.h"

#include "engine/scene/ComponentType.h"
#include "game/worldmap/map/LocationInteractionObject.h"

COMPONENT(worldmap::BaseBuildingComponent)
