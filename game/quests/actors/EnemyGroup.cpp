#include "game/quests/actors/EnemyGroup.h"

#include "engine/scene/ComponentType.h"

COMPONENT(quests::EnemyGroup)
