#include "game/enemies/dormant/MountainBotManager.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::MountainBotManager)
