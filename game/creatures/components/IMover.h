#pragma once
#include "engine/core/Maths.h"
#include "game/creatures/components/IPause.h"

namespace creatures {

struct IEnemyTarget;

// What a mover tells its brain.
struct IMoveController {
    virtual ~IMoveController() = default;
    virtual void SetInMove(bool inMove) = 0;
    virtual void CheckMoveActity() = 0;  // each frame: the brain may hold the mover
    virtual void SetSpeed(float speed) = 0;
    virtual void Climb(bool isClimbing, float direction) = 0;
};
// What a locator tells its brain.
struct ILocatorController {
    virtual ~ILocatorController() = default;
    virtual bool Locate() const = 0;
    virtual void SetLocate(bool isLocated) = 0;
    virtual void SetLocateTarget(IEnemyTarget& target) = 0;
};
// What the part that chooses the way tells its brain.
struct INavigatorController {
    virtual ~INavigatorController() = default;
    virtual void SetPoint(engine::Vector3 point) = 0;
};

// Walks to a point.
struct IMover : virtual IPause {
    // A controller that hears locators, too, makes it run while it has found somebody.
    virtual void Initialize(IMoveController& controller, float speed) = 0;
    virtual void SetPoint(engine::Vector3 point) = 0;
    virtual void SetMinDistance(float distance) = 0;
};
// Looks whether somebody is near.
struct ILocator : virtual IPause {
    virtual void InitializeLocator(ILocatorController& controller, float radius) = 0;
};

}  // namespace creatures
