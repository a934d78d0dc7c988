#pragma once
#include "engine/core/Maths.h"

#include <optional>

namespace actions {

// The marks that blows leave on a thing.
struct IDecals {
    virtual ~IDecals() = default;
    virtual void Show(engine::Vector3 point) = 0;
    virtual void Clear() = 0;
    // The very point that was struck, through the crosshair or from the eyes towards a target; none beside it.
    virtual std::optional<engine::Vector3> TryGetRayCastPoint(std::optional<engine::Vector3> /*target*/) { return {}; }
};

}  // namespace actions
