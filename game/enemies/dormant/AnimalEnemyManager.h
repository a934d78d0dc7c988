#pragma once
// Animals that live by themselves. No template carries them.

#include "engine/scene/Component.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyMoverToTarget.h"

namespace actions {
struct PlayerDoesDamage;
}
namespace app {
struct StatisticsAdd;
}
namespace creatures {
class FightPause;
struct IEnemyModel;
}  // namespace creatures
namespace engine {
class Wanderer;
}

namespace enemies {

struct IndependentEnemyDyed;

struct AnimalEnemyNeeds {
    using FromContainer = void;
    actions::PlayerDoesDamage& _playerDoesDamage;
    app::StatisticsAdd& _statisticsAdd;
    IndependentEnemyDyed& _enemyDyed;
    creatures::FightPause& _fightPause;
};

// Runs an animal that the engine's Wanderer moves: passes hits on to it, and tells the game of its death and loot.
class AnimalEnemyManager final : public engine::Component, public IIndependentEnemyManager {
public:
    void Inject(AnimalEnemyNeeds needs) { _needs = std::make_shared<AnimalEnemyNeeds>(needs); }
    std::string GetUid() const override;
    void Init() override;
    bool IsDead() const override { return _isDead; }
    engine::Vector3 GetPosition() const override;
    bool IsAggressive() const override { return false; }
    engine::SceneObject* SceneObject() const override { return &Object(); }
    void SetPause(bool isPause) override;
    world::LocationInteractionObject* LocationInteractionObject() const override;
    void SetModel(std::shared_ptr<creatures::EnemyModel> model) override;
    void SetHealth(float health) override;

private:
    void OnPlayerDamage(engine::SceneObject* hit, float damage);
    void EnemyIsDead();
    void CreateDropContainer();

    std::shared_ptr<AnimalEnemyNeeds> _needs;
    engine::Ref<creatures::IEnemyModel> _model;
    engine::Ref<engine::Wanderer> _wanderer;
    engine::Ref<world::LocationInteractionObject> _sign;
    bool _isDead = false;
};

// The mover that all enemies have. This one also tells where it goes.
class AnimalMover final : public IndependentEnemyMoverToTarget {
public:
    float GetRemainingDistance() const;  // metres over the ground
    engine::Vector3 GetDestination() const { return _endPoint; }
    float GetMyRadius() const;
};

}  // namespace enemies
