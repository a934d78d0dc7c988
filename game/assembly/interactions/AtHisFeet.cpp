#include "game/assembly/interactions/AtHisFeet.h"

#include "engine/container/Service.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/body/Movement.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/nodes/GardenBedMarkerAction.h"

namespace actions {

bool AtHisFeet::Check() {
    engine::SceneObject* seen = _helperRaycast.IsEnemyTarget() ? nullptr : Look();
    if (!seen) return false;
    const bool isOther = _thing != seen;
    _thing = seen;
    if (isOther) _specialRefresh.Fire();  // it may have another word
    return true;
}
std::string AtHisFeet::ActionTextForAim() const {
    return _thing && _thing->GetAbove<loot::InteractionObjectComponent>() ? "Act.Use" : "Act.Take";
}

engine::SceneObject* AtHisFeet::Look() const {
    constexpr float reach = HelperRaycast::RAYCAST_DISTANCE, ahead = 0.8f;  // the latter is the cosine to either side
    constexpr float under = 0.6f;                                           // him, wherever he looks
    static const engine::Layers things{"DropContainer", "ResOnIsland", "Marker"};
    const engine::Vector3 place = _player.Position(), forward = _player.GetTransform().Forward();
    engine::SceneObject* nearest = nullptr;
    float least = reach;
    for (engine::Collider* each : _physics.Overlap(engine::Probe::Sphere(place, reach), {.Mask = things})) {
        const engine::Component* thing = each->Object().GetAbove<loot::DropContainerComponent>();
        if (!thing) thing = each->Object().GetAbove<loot::FreeResComponentMarker>();
        if (!thing) thing = each->Object().GetAbove<loot::InteractionObjectComponent>();
        if (!thing) continue;
        const engine::Vector3 way = each->Bounds().Center - place;
        const float away = std::hypot(way.x, way.z);
        const bool isBefore = away < under || way.x * forward.x + way.z * forward.z > ahead * away;
        if (isBefore && away < least && _caster.Sees(thing->Object())) nearest = &thing->Object(), least = away;
    }
    return nearest;
}

bool AtHisFeet::Act(items::Cell*) {
    if (!_thing) return false;
    if (auto* container = _thing->GetAbove<loot::DropContainerComponent>()) return _onPickup.Fire(*container), true;
    if (auto* place = _thing->GetAbove<loot::InteractionObjectComponent>()) return place->Click(false), true;
    return _gardenBed && _gardenBed->Action(_thing.Get());
}

}  // namespace actions

SERVICE(actions::AtHisFeet)
