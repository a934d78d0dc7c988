#pragma once
#include "engine/container/Container.h"

#include <memory>
#include <string>

namespace engine {
class Random;
class SceneObject;
}  // namespace engine

namespace creatures {

class EnemyFabric;
struct EnemyModel;
class FightPause;
struct IEnemyController;
struct MonsterDead;
class MonsterSummoner;

struct MonsterManagerNeeds {
    using FromContainer = void;
    EnemyFabric& _enemyFabric;
    MonsterSummoner& _monsterSummoner;
    MonsterDead& _monsterDead;
    const FightPause& _pause;
    engine::Random& _random;
};

// The present burrower, and what is left of its health until the next time: one that leaves wounded recovers slowly.
class MonsterManager final : public engine::Implements<>, MonsterManagerNeeds {
public:
    explicit MonsterManager(MonsterManagerNeeds needs) : MonsterManagerNeeds(needs) {}
    static inline const std::string MonsterUID = "Monster";

    std::unique_ptr<IEnemyController> CreateMonsterController(engine::SceneObject& root,
                                                              std::shared_ptr<EnemyModel> model);
    float GetHealth(float max) const;  // with which the next one comes
    bool LiesDead() const;             // and can be looted
    void RemoveMonster(float health);  // the next one comes with so much; 0 or less: whole

private:
    engine::Ref<engine::SceneObject> _root;
    float _health = 0;
    double _timeRemove = 0;
};

}  // namespace creatures
