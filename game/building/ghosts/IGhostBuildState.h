#pragma once
#include "engine/core/Life.h"

#include <vector>

namespace building {

class GhostBuild;

// The ghost buildings of the present place.
struct IGhostBuildState {
    virtual ~IGhostBuildState() = default;
    virtual void Register(GhostBuild& build) = 0;
    virtual void Unregister(GhostBuild& build) = 0;
    virtual void UnregisterAll() = 0;
    virtual const std::vector<engine::Ref<GhostBuild>>& GetAllBuilds() const = 0;
};

}  // namespace building
