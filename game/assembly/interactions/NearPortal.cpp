#include "game/assembly/interactions/NearPortal.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/body/Movement.h"
#include "game/actions/gathering/PickupContainerSettings.h"
#include "game/building/interaction/IUiBuildingComponent.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/world/recall/RecallPoint.h"

namespace actions {

engine::SceneObject* NearPortal::Look() {
    constexpr float reach = 2.4f, ahead = 0.8f;  // metres, and the cosine to either side
    constexpr float inside = 0.8f;               // of a gate, wherever he looks
    static const engine::Layers buildings{"BuildingInteraction"};
    const engine::Layers seen = buildings | engine::Layers{_containers.RayCastLayer};
    if (_caster.CastParent<loot::DropContainerComponent>(_containers.Distance, seen)) return nullptr;
    const engine::Vector3 eyes = _player.Position(), forward = _player.GetTransform().Forward();
    for (engine::Collider* each : _physics.Overlap(engine::Probe::Sphere(eyes, reach), {.Mask = buildings})) {
        auto* building = each->Object().GetAbove<building::IUiBuildingComponent>();
        if (!building || (building->Type() != building::EBuildingType::RecallPoint &&
                          building->Type() != building::EBuildingType::LocationTeleport))
            continue;
        const engine::Vector3 way = each->Bounds().Center - eyes;
        const float away = std::hypot(way.x, way.z);
        const auto* portal = each->Object().GetAbove<world::RecallPoint>();
        const bool isInside = away < inside || (portal && portal->IsAroundHim());
        const bool isAhead = way.x * forward.x + way.z * forward.z > ahead * away;
        if (isInside || (isAhead && !_before.LooksAtOther(each->Object(), away))) return Take(each->Object(), 0);
    }
    return nullptr;
}

}  // namespace actions

SERVICE(actions::NearPortal)
