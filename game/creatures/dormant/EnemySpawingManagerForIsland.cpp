#include "game/creatures/dormant/EnemySpawingManagerForIsland.h"

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/scene/Transform.h"
#include "game/creatures/managers/EnemyFabric.h"

namespace creatures {

void EnemySpawingManagerForIsland::Spawn(const EnemyIndex& index, const engine::Transform& place) {
    Create(index.Uid, place.Position(), place.EulerAngles());
}
void EnemySpawingManagerForIsland::CreateCrab(engine::Vector3 place) {
    Create("Crab", place, _random.Rotation().EulerAngles());
}
void EnemySpawingManagerForIsland::Create(const std::string& uid, engine::Vector3 place, engine::Vector3 angle) {
    if (const IEnemyManager* enemy = _fabric.Create(uid, place, angle)) _bodies.emplace_back(enemy->GetObject());
}
void EnemySpawingManagerForIsland::RemoveAllEnemies() {
    const auto all = std::exchange(_bodies, {});
    if (!all.empty()) engine::Log("enemy destroy " + std::to_string(all.size()));
    for (const auto& body : all)
        if (body) _fabric.Destroy(*body, false);
}

}  // namespace creatures

SERVICE(creatures::EnemySpawingManagerForIsland)
