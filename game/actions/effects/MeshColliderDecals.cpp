#include "game/actions/effects/MeshColliderDecals.h"

#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"

#include <algorithm>

namespace actions {

std::optional<engine::Vector3> MeshColliderDecals::TryGetRayCastPoint(std::optional<engine::Vector3> target) {
    constexpr float reach = 3;
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    const std::vector<engine::Collider*> colliders = Object().GetAllBelow<engine::Collider>();
    auto* mesh = Get<engine::MeshCollider>();
    if (!eyes || std::ranges::none_of(colliders, &engine::Collider::Enabled)) return {};  // the thing is used up

    // The mesh alone is there for this one cast; then each collider is as it was.
    std::vector<bool> enabled;
    for (engine::Collider* each : colliders) enabled.push_back(each->Enabled());
    if (mesh)
        for (engine::Collider* each : colliders) each->SetEnabled(each == mesh);

    const auto& physics = GetWorld().Get<engine::Physics>();
    const engine::Layers mask{"ResOnIsland"};
    const engine::Vector3 from = eyes->GetTransform().Position();
    const engine::Hit hit = target ? physics.Line(from, *target, {.Mask = mask})
                                   : physics.Ray(eyes->RayThrough(eyes->PictureSize() / 2), {reach, mask});
    for (std::size_t i = 0; i < colliders.size(); ++i) colliders[i]->SetEnabled(enabled[i]);
    if (!hit || hit.Object()->GetAbove<MeshColliderDecals>() != this) return {};
    return hit.Point;
}

}  // namespace actions

COMPONENT(actions::MeshColliderDecals)
