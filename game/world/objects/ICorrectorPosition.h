#pragma once
#include "engine/core/Maths.h"

namespace world {

// Where the raft is, and how it is turned: pieces are built in its frame.
struct ICorrectorPosition {
    virtual ~ICorrectorPosition() = default;
    virtual engine::Vector3 GetCorrectionPosition() const = 0;
    virtual float GetCorrectionAngle() const = 0;
};

}  // namespace world
