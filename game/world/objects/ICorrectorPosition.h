#pragma once
#include "engine/core/Maths.h"

namespace world {

// The frame in which one builds.
struct ICorrectorPosition {
    virtual ~ICorrectorPosition() = default;
    virtual engine::Vector3 GetCorrectionPosition() const = 0;
    virtual float GetCorrectionAngle() const = 0;
};

}  // namespace world
