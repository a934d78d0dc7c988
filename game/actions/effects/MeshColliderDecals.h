#pragma once
#include "game/actions/effects/StandardDecals.h"

#include <optional>

namespace actions {

// Finds the very point that was struck: on the mesh, which nothing else collides with.
class MeshColliderDecals final : public StandardDecals {
public:
    FIELDS_AFTER(StandardDecals)
    // Through the crosshair, or from the eyes towards a point. None where that passes it by.
    std::optional<engine::Vector3> TryGetRayCastPoint(std::optional<engine::Vector3> target = {});
};

}  // namespace actions
