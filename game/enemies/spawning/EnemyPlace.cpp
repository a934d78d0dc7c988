#include "game/enemies/spawning/EnemyPlace.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::EnemyPlace)
COMPONENT(enemies::EnemyWithWaypointsPlace)
COMPONENT(enemies::EnemyWithRandomWaypointsPlace)
