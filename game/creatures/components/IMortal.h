#pragma once
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/components/IPause.h"

namespace creatures {

// How a body shows what happens to it.
struct IMortalAnimation : virtual IPause {
    virtual void GetHit() = 0;
    virtual void Die() = 0;
    virtual void Fear() = 0;
    virtual bool Move() const = 0;
    virtual void SetMove(bool isMove) = 0;
    virtual void SetAlarm(bool isAlarm) = 0;
};

// The part of a creature that takes damage, and dies.
struct IMortal : virtual IDamage, virtual IDestroy, virtual IEnemyModel, virtual IEnemyHealth {
    virtual void Initialize(IMortalAnimation& animation) = 0;
    virtual float GetHealthInPercentFromMax() const = 0;
};

}  // namespace creatures
