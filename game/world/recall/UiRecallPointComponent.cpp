#include "game/world/recall/UiRecallPointComponent.h"

#include "engine/scene/ComponentType.h"

COMPONENT(world::UiRecallPointComponent)
