#include "game/enemies/core/AttackPoint.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::AttackPoint)
