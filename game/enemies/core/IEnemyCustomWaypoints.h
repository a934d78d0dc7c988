#pragma once
#include <string>

namespace creatures {
class CustomWayPointEnemyTarget;
}

namespace enemies {

// An enemy's own patrol route.
struct IEnemyCustomWaypoints {
    virtual ~IEnemyCustomWaypoints() = default;
    virtual const std::string& Unique() const = 0;
    virtual void SetUnique(std::string unique) = 0;
    virtual creatures::CustomWayPointEnemyTarget* GetNextPoint() = 0;  // in a loop; none while there are none
};

}  // namespace enemies
