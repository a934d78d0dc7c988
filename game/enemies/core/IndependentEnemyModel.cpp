#include "game/enemies/core/IndependentEnemyModel.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::IndependentEnemyModel)
