#pragma once
#include "engine/container/Container.h"
#include "game/creatures/dormant/RangeAttacker.h"

#include <vector>

namespace engine {
class Transform;
}

namespace creatures {

class EnemyFabric;

// Puts enemies on an island, and takes them away again.
class EnemySpawingManagerForIsland final : public engine::Implements<> {
public:
    EnemySpawingManagerForIsland(EnemyFabric& fabric, engine::Random& random) : _fabric(fabric), _random(random) {}
    void Spawn(const EnemyIndex& index, const engine::Transform& place);
    void CreateCrab(engine::Vector3 place);
    void RemoveAllEnemies();

private:
    void Create(const std::string& uid, engine::Vector3 place, engine::Vector3 angle);
    EnemyFabric& _fabric;
    engine::Random& _random;
    std::vector<engine::Ref<engine::SceneObject>> _bodies;
};

}  // namespace creatures
