#include "game/enemies/core/IndependentEnemyContainer.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace enemies {

void IndependentEnemyContainer::Awake() { Object().SetName("Enemies"); }

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyContainer)
