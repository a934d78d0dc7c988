#include "game/enemies/core/IndependentEnemyPart.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::IndependentEnemyPart)
