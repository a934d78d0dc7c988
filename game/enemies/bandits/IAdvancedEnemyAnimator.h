#pragma once
#include "engine/core/Maths.h"
#include "game/enemies/core/WeaponAnimationsCode.h"

namespace enemies {

// What only bodies show that aim, hold weapons and step aside.
struct IAdvancedEnemyAnimator {
    virtual ~IAdvancedEnemyAnimator() = default;
    virtual void SetVerticalLookAngle(engine::Vector3 target) = 0;  // zero: it aims at nothing
    virtual void SetWeaponType(WeaponAnimationsCode code) = 0;
    virtual void Strafe(float speed) = 0;   // metres a second to the right
    virtual void SetWary(bool isWary) = 0;  // on its guard, between two blows
};

}  // namespace enemies
