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
    virtual creatures::CustomWayPointEnemyTarget* GetNextPoint() = 0;  // round and round; none without points
};

}  // namespace enemies
