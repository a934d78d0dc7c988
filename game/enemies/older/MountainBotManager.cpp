#include "game/enemies/older/MountainBotManager.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::MountainBotManager)
