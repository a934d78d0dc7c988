#pragma once
#include "game/creatures/components/IPause.h"

namespace creatures {

struct EnemyModel;
struct IEnemyTarget;

struct IAttackAnimation {
    virtual ~IAttackAnimation() = default;
    virtual void Attack() = 0;
};

// Strikes its target by itself, while it is enabled and the target in reach.
struct IAttacker : virtual IPause, virtual IEnable {
    // It first looks for its target `reaction` seconds after it is enabled. `onIsland`: it strikes at any difference in
    // height.
    virtual void Initialize(IAlive& alive, IAttackAnimation& animation, const EnemyModel& model, float reaction,
                            bool onIsland) = 0;
    virtual void CoolDownRefresh() = 0;  // it strikes nobody for a second
    virtual void SetTarget(IEnemyTarget* target) = 0;
    virtual bool IsAttacking() const = 0;
    virtual bool IsDelayAfterAttack() const = 0;
};

}  // namespace creatures
