#pragma once

namespace creatures {
class CustomWayPointEnemyTarget;
}

namespace enemies {

// The sense that leads an enemy along its patrol.
struct IIndependentEnemyWayPoints {
    virtual ~IIndependentEnemyWayPoints() = default;
    virtual creatures::CustomWayPointEnemyTarget* CurrentWayPoint() const = 0;  // or none
};

}  // namespace enemies
