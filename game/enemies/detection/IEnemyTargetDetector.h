#pragma once
#include "engine/core/Maths.h"

#include <string>

namespace creatures {
struct IEnemyTarget;
}

namespace enemies {

// What somebody wants to hear from a detector, of each target.
struct EnemyDetectValue {
    std::string Uid;
    engine::Vector3 FromPoint;  // zero: from the enemy itself
    float Distance = 0;
    engine::Callback<creatures::IEnemyTarget&, const std::string&> OnDetect{};  // in range, and there is a way
    engine::Callback<> NoTargets{};  // this one is out of range, or there is no way
    engine::Callback<creatures::IEnemyTarget&, const std::string&> OnLoseTarget{};  // it was in range at the last look
};

struct IEnemyTargetDetector {
    virtual ~IEnemyTargetDetector() = default;
    virtual void Listen(EnemyDetectValue value) = 0;  // in place of one with the same uid
    virtual void UnListenAll() = 0;
};

}  // namespace enemies
