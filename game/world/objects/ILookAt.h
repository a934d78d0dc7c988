#pragma once
#include "engine/core/Maths.h"

namespace world {

// Turns the player to a free place for his next piece, if he wants that.
struct ILookAt {
    virtual ~ILookAt() = default;
    virtual void Look(engine::Vector3 onRaft, float seconds) = 0;
    virtual void LookGlobal(engine::Vector3 point, float seconds) = 0;
    virtual bool IsLookNow() const = 0;
};

}  // namespace world
