#pragma once
#include "game/enemies/detection/IndependentEnemyAnimator.h"

namespace engine {
class Random;
}

namespace enemies {

// Shows a wolf. While it has nothing to do it looks about now and then.
class WolfAnimator : public IndependentEnemyAnimator {
public:
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS_AFTER(IndependentEnemyAnimator)
    void ShowGetUp() override {}
    void ShowHit() override;
    void ShowDeath(engine::Callback<> onEnd) override;
    void ShowAttack(bool isLongRange) override;
    void Move(bool isMove, float speed) override;
    void IdleRandom(bool enemyStop) override;
    void ShowAttackStance(bool isShow, bool isMelee) override;

protected:
    virtual void ShowIdle();
    virtual int IdleOdds() const { return 2; }  // one time in so many
    engine::Random* _random = nullptr;

private:
    void Update() override;
    bool _isIdleSearchEffect = false;
    double _timeForNextIdle = 0;  // real time
};

// Shows the grey wolf, whose motions have other names.
class GrayWolfAnimator final : public WolfAnimator {
public:
    FIELDS_AFTER(WolfAnimator)
    void ShowHit() override;
    void ShowDeath(engine::Callback<> onEnd) override;
    void ShowAttack(bool isLongRange) override;

private:
    void ShowIdle() override;
    int IdleOdds() const override { return 3; }
};

}  // namespace enemies
