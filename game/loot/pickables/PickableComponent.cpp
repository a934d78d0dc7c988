#include "game/loot/pickables/PickableComponent.h"

#include "engine/scene/ComponentType.h"

COMPONENT(loot::PickableComponent)
