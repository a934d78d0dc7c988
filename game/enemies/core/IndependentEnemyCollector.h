#pragma once
#include "engine/container/Container.h"

#include <map>
#include <vector>

namespace engine {
class SceneObject;
class Transform;
}  // namespace engine
namespace world {
struct ILocationInteractionsProxy;
}

namespace enemies {

struct IIndependentEnemyManager;
class IndependentEnemyContainer;
struct IndependentEnemyDespawned;
struct IndependentEnemyDyed;

// All enemies that live.
class IndependentEnemyCollector final : public engine::Implements<> {
public:
    IndependentEnemyCollector(IndependentEnemyDyed& dyed, IndependentEnemyDespawned& despawned,
                              IndependentEnemyContainer& container, world::ILocationInteractionsProxy& interactions);
    void EnemyCreate(engine::SceneObject& enemy);
    void RemoveEnemy(const engine::SceneObject& enemy);

    std::vector<IIndependentEnemyManager*> GetEnemies() const;  // in the order in which they came
    engine::Transform& GetEnemiesPlace() const;
    IIndependentEnemyManager* TryGet(int objectId) const;  // or none
    void Clear() { _enemies.clear(); }

private:
    struct Enemy {
        engine::Ref<engine::SceneObject> Object;
        engine::Ref<IIndependentEnemyManager> Manager;
        bool Lives() const;
    };
    std::map<int, Enemy> _enemies;  // by object id
    IndependentEnemyContainer& _container;
    world::ILocationInteractionsProxy& _interactions;
};

}  // namespace enemies
