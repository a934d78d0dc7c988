#include "game/assembly/interactions/NearStation.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/interaction/IUiBuildingComponent.h"

namespace actions {

engine::SceneObject* NearStation::Look() {
    constexpr float reach = HelperRaycast::RAYCAST_DISTANCE, ahead = 0.95f;  // metres, and the cosine to either side
    static const engine::Layers buildings{"BuildingInteraction"};
    if (app::SaveFlags::SandboxEnabled) return nullptr;
    const engine::Vector3 place = _player.Position(), forward = _player.GetTransform().Forward();
    engine::SceneObject* nearest = nullptr;
    float least = reach;
    for (engine::Collider* each : _physics.Overlap(engine::Probe::Sphere(place, reach), {.Mask = buildings})) {
        auto* building = each->Object().GetAbove<building::IUiBuildingComponent>();
        if (!building || building->Type() != building::EBuildingType::Station) continue;
        const engine::Vector3 way = each->Bounds().Center - place;
        const float away = std::hypot(way.x, way.z);
        const bool isBefore = way.x * forward.x + way.z * forward.z > ahead * away;
        if (isBefore && away < least && _sight.Sees(each->Object())) nearest = &each->Object(), least = away;
    }
    return nearest ? Take(*nearest, least) : nullptr;
}

}  // namespace actions

SERVICE(actions::NearStation)
