#include "game/chains/highlight/InteractableComponent.h"

#include "engine/scene/ComponentType.h"

COMPONENT(chains::InteractableComponent)
