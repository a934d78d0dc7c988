#pragma once
#include "engine/core/Life.h"
#include "engine/core/Maths.h"

namespace enemies {

// The legs of an enemy. However a move ends (it arrives, is stopped, gets stuck, is switched off), its callback comes
// once. A new move replaces the old one, whose callback then doesn't come.
struct IEnemyMoverToTarget {
    virtual ~IEnemyMoverToTarget() = default;
    virtual bool IsMoveNow() const = 0;                          // and gets on
    virtual void SetSpeed(float speed, float acceleration) = 0;  // reached little by little
    virtual float Speed() const = 0;                             // now, in metres a second
    virtual void SetDistance(float distance) = 0;                // from which it counts as arrived
    virtual void DisableRotation(bool isDisable) = 0;            // it keeps looking where it looks
    virtual void MoveTo(engine::Vector3 position, engine::Callback<> onReached) = 0;
    virtual void Stop() = 0;
    virtual void Disable(bool isDisable) = 0;     // stands at once
    virtual void Pause(bool isPause) = 0;         // stands, and goes on afterwards
    virtual void SetTired(float tiredSpeed) = 0;  // no faster than that
};

}  // namespace enemies
