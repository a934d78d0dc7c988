#pragma once
#include "game/enemies/detection/IndependentEnemyAnimator.h"

namespace engine {
class Random;
}

namespace enemies {

// Shows a snake. It lies until somebody comes near, or hits it.
class SnakeAnimator final : public IndependentEnemyAnimator {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS_AFTER(IndependentEnemyAnimator)
    void ShowGetUp() override;
    void ShowHit() override;
    void ShowDeath(engine::Callback<> onEnd) override;
    void ShowAttack(bool isLongRange) override;
    void Move(bool, float) override {}
    void IdleRandom(bool) override {}
    void ShowAttackStance(bool isShow, bool /*isMelee*/) override { _isAttackStance = isShow; }

private:
    engine::Random* _random = nullptr;
    bool _iGetUp = false;
};

}  // namespace enemies
