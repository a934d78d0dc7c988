#include "game/actions/aim/BeforeHim.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/interaction/IUiBuildingComponent.h"

#include <cmath>
#include <limits>

namespace actions {

BeforeHim::Found BeforeHim::Look(engine::Layers layers, float ahead, float under,
                                 const std::function<engine::SceneObject*(engine::SceneObject&)>& of) const {
    constexpr float reach = HelperRaycast::RAYCAST_DISTANCE;
    const engine::Vector3 place = _player.Position(), forward = _player.GetTransform().Forward();
    Found nearest{.Distance = std::numeric_limits<float>::max()};  // of what is wide, a side is within reach
    for (engine::Collider* each : _physics.Overlap(engine::Probe::Sphere(place, reach), {.Mask = layers})) {
        engine::SceneObject* thing = of(each->Object());
        if (!thing) continue;
        const engine::Vector3 way = each->Bounds().Center - place;
        const float away = std::hypot(way.x, way.z);
        const bool isBefore = away < under || way.x * forward.x + way.z * forward.z > ahead * away;
        if (isBefore && away < nearest.Distance && _sight.Sees(*thing)) nearest = {thing, away};
    }
    return nearest;
}

BeforeHim::Found BeforeHim::Station() const {
    constexpr float ahead = 0.95f;
    static const engine::Layers buildings{"BuildingInteraction"};
    if (app::SaveFlags::SandboxEnabled) return {};
    const auto station = [](engine::SceneObject& part) {
        const auto* building = part.GetAbove<building::IUiBuildingComponent>();
        return building && building->Type() == building::EBuildingType::Station ? &part : nullptr;
    };
    // What he would walk into comes before what he would pass.
    const Found faced = Look(buildings, ahead, 0, [&](engine::SceneObject& part) {
        return IsOnHisWay(*part.Get<engine::Collider>()) ? station(part) : nullptr;
    });
    return faced.Thing ? faced : Look(buildings, ahead, 0, station);
}
bool BeforeHim::IsOnHisWay(const engine::Collider& thing) const {
    const engine::Bounds box = thing.Bounds();
    const engine::Vector3 place = _player.Position(), forward = _player.GetTransform().Forward();
    engine::Vector3 way = box.Center - place;
    way.y = 0;
    engine::Vector3 nearest = place + forward * engine::Dot(way, forward);
    nearest.y = box.Center.y;
    return box.Contains(nearest);
}

}  // namespace actions
