#pragma once
#include "engine/core/Maths.h"

namespace actions {

// The marks that blows leave on a thing.
struct IDecals {
    virtual ~IDecals() = default;
    virtual void Show(engine::Vector3 point) = 0;
    virtual void Clear() = 0;
};

}  // namespace actions
