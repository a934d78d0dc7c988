#include "game/creatures/managers/EnemyFabric.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"

namespace creatures {

IEnemyManager* EnemyFabric::GetManager(const engine::SceneObject& body) const { return body.Get<IEnemyManager>(); }

}  // namespace creatures

STAND_IN(creatures::EnemyFabric)
