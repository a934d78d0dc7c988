#pragma once
#include "engine/core/Life.h"

namespace enemies {

// Plays the motions of an enemy's body. Each callback comes once, when the motion is over.
struct IEnemyAnimator {
    virtual ~IEnemyAnimator() = default;
    virtual void ShowGetUp() = 0;
    virtual void ShowHit() = 0;
    virtual void ShowKnockdown(int direction, engine::Callback<> onEnd) = 0;  // 0: from the front, 1: behind, 2: beside
    virtual void ShowDeath(engine::Callback<> onEnd) = 0;
    virtual void ShowAttack(bool isLongRange) = 0;
    virtual void Move(bool isMove, float speed) = 0;  // metres a second, negative backwards
    virtual void IdleRandom(bool enemyStop) = 0;
    virtual void ShowAttackStance(bool isShow, bool isMelee) = 0;
    virtual bool IsAttackStance() const = 0;
    virtual void SetPause(bool isPause) = 0;
};

}  // namespace enemies
