#pragma once
#include "game/actions/effects/StandardDecals.h"

namespace actions {

// Finds the very point that was struck: on the mesh, which nothing else collides with.
class MeshColliderDecals final : public StandardDecals {
public:
    FIELDS_AFTER(StandardDecals)
    std::optional<engine::Vector3> TryGetRayCastPoint(std::optional<engine::Vector3> target) override;
};

}  // namespace actions
