#pragma once
#include "engine/container/Container.h"
#include "game/creatures/managers/IEnemyManager.h"
#include "game/creatures/monster/MonsterAnimatorManager.h"

namespace creatures {

class Mortal;
struct MonsterDead;
class NewMonsterBehaviour;

// Joins the parts of the burrower's body, for as long as it stays.
class MonsterBrainTree final : public engine::Trackable, public IEnemyController, public IAlive {
public:
    MonsterBrainTree(engine::SceneObject& body, std::shared_ptr<EnemyModel> model, float health, engine::Random& random,
                     MonsterDead& monsterDead);
    void SetPause(bool) override {}  // its parts ask by themselves
    bool Damage(float damage) override;
    void Destroy() override;
    bool Alive() const override { return _alive; }

private:
    engine::SceneObject& _body;
    std::shared_ptr<EnemyModel> _model;
    MonsterAnimatorManager _animator;
    MonsterDead& _monsterDead;
    engine::Ref<Mortal> _mortal;
    engine::Ref<NewMonsterBehaviour> _behaviour;
    bool _alive = true;
};

}  // namespace creatures
