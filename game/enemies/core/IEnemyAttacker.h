#pragma once

namespace creatures {
struct IEnemyTarget;
}

namespace enemies {

struct IEnemyAttacker {
    virtual ~IEnemyAttacker() = default;
    virtual bool IsNearTarget(creatures::IEnemyTarget& target) = 0;  // within reach, with nothing between
    virtual bool NeedAttack(creatures::IEnemyTarget* target) = 0;    // true at most once in the weapon's time
    virtual bool Attack(creatures::IEnemyTarget& target) = 0;        // false for a miss
};

}  // namespace enemies
