/*
 * On sighting a target the snake turns to it and strikes at once, without an approach.
 */
#include "game/enemies/kinds/SnakeManager.h"

#include "engine/scene/ComponentType.h"

namespace enemies {

void SnakeManager::OnTargetDetect(creatures::IEnemyTarget& target) {
    IndependentEnemyManager::OnTargetDetect(target);
    LookAt(target);
    AttackTarget();
}

}  // namespace enemies

COMPONENT(enemies::SnakeManager)
