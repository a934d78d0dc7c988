#pragma once
#include "engine/core/Life.h"
#include "engine/core/Maths.h"

#include <optional>

namespace building {

struct NewConstructionsValue;

// Finds a free place for a piece of some kind, near to where the player looks.
struct INewBuildFinderPlace : engine::Trackable {
    virtual ~INewBuildFinderPlace() = default;
    virtual std::optional<engine::Vector3> Find(const NewConstructionsValue& construction) = 0;
    virtual void Reset() {}  // forgets what stands
};

}  // namespace building
