#include "game/markers/points/InteractivePointComponent.h"

#include "engine/scene/ComponentType.h"

COMPONENT(markers::InteractivePointComponent)
