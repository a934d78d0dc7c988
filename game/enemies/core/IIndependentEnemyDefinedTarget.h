#pragma once

namespace creatures {
struct IEnemyTarget;
}

namespace enemies {

// The sense that chooses whom an enemy goes for.
struct IIndependentEnemyDefinedTarget {
    virtual ~IIndependentEnemyDefinedTarget() = default;
    virtual creatures::IEnemyTarget* CurrentTarget() const = 0;  // or none
    virtual void SetPlayerAsPriorityTarget(bool isPlayer) = 0;
};

}  // namespace enemies
