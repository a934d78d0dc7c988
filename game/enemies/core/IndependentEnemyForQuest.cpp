#include "game/enemies/core/IndependentEnemyForQuest.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::IndependentEnemyForQuest)
