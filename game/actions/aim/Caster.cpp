/*
 * Answers what the main camera looks at, what surrounds it and whether a thing is hidden from it.
 * The camera is looked up anew in each call; without one, CastHit misses, AllAround is empty and
 * Sees says yes.
 */
#include "game/actions/aim/Caster.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"

#include <algorithm>

namespace actions {

engine::Hit Caster::CastHit(float distance, engine::Layers mask) const {
    const engine::Camera* camera = engine::Camera::Main(_physics.GetWorld());
    if (!camera) return {};
    return _physics.Ray(camera->RayThrough(camera->PictureSize() / 2), {.Length = distance, .Mask = mask});
}

std::vector<engine::SceneObject*> Caster::AllAround(engine::Layers mask) const {
    std::vector<engine::SceneObject*> all;
    if (const engine::Camera* eyes = engine::Camera::Main(_physics.GetWorld()))
        for (engine::Collider* each : _physics.AllAround(eyes->GetTransform().Position(), mask))
            all.push_back(&each->Object());
    return all;
}

bool Caster::Sees(const engine::SceneObject& thing) const {
    const engine::Camera* camera = engine::Camera::Main(_physics.GetWorld());
    const auto* body = thing.GetBelow<engine::Collider>();
    // A thing without a collider can't be tested, so it counts as seen.
    if (!camera || !body) return true;
    const engine::Bounds box = body->Bounds();
    const engine::Vector3 eyes = camera->GetTransform().Position(), up = engine::Vector3::Up() * (box.Size.y / 2);
    // Level and square to the line of sight. A box 2 high and 3 wide is tested 1 above its centre
    // and 1 to either side.
    const engine::Vector3 aside = engine::Cross(up, box.Center - eyes).Normalized() * (box.Size.x / 3);
    return std::ranges::any_of(std::initializer_list{up, aside, -aside}, [&](engine::Vector3 part) {
        const engine::Vector3 way = box.Center + part - eyes;
        // The ray ends at the tested point, so what stands behind it can't hide the thing.
        const engine::Hit hit =
            _physics.Ray({eyes, way.Normalized()}, {.Length = way.Length(), .Mask = {"Default"}, .Triggers = false});
        return !hit || hit.Collider.Get() == body || hit.OnTerrain();  // what has sunk into the sand can be dug out
    });
}

}  // namespace actions

SERVICE(actions::Caster)
