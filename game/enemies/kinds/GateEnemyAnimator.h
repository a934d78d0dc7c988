#pragma once
#include "game/enemies/detection/IndependentEnemyAnimator.h"

namespace engine {
class BoxCollider;
class Particles;
class Random;
}  // namespace engine

namespace enemies {

// Shows enemies that stand still and fly to pieces: gates and the straw man. Nothing of them is left to loot.
class GateEnemyAnimator final : public IndependentEnemyAnimator {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS_AFTER(IndependentEnemyAnimator, _hitParticles, _body, _collider)
    void ShowGetUp() override {}
    void ShowHit() override;
    void ShowDeath(engine::Callback<> onEnd) override;
    void ShowAttack(bool) override {}
    void Move(bool, float) override {}
    void IdleRandom(bool) override {}
    void ShowAttackStance(bool, bool) override {}

private:
    engine::Random* _random = nullptr;
    engine::Ref<engine::Particles> _hitParticles;
    engine::Ref<engine::SceneObject> _body;
    engine::Ref<engine::BoxCollider> _collider;
};

}  // namespace enemies
