#pragma once
#include "engine/core/Maths.h"

namespace engine {
class Transform;
}

namespace npc {

// What a body on two legs is told to do.
struct INpcIkAnimator {
    virtual ~INpcIkAnimator() = default;
    virtual float WalkScale() const = 0;
    virtual float CrouchSpeed() const = 0;
    virtual engine::Transform* RootViewPoint() const = 0;
    virtual int MainToolId() const = 0;  // what it fights with
    virtual void SetMainToolId(int id) = 0;
    virtual float StartBodyHeight() const = 0;

    virtual void SetVelocity(engine::Vector2 velocity) = 0;  // to its right, and ahead
    virtual void SetVelocity(float vX, float vZ) = 0;
    virtual void SetTool(int id) = 0;
    virtual void SetAttack() = 0;
    virtual void SetSwitchTool() = 0;
    virtual void SetDeath() = 0;
    virtual void Fall(bool value) = 0;
    virtual void Damage() = 0;
    virtual void ClimbingLadder(bool value) = 0;
    virtual void SetVerticalLookAngle(float xAngle) = 0;
    virtual void SetBodyHeight(float height) = 0;
    virtual void SetCombat(bool isCombat) = 0;
};

}  // namespace npc
