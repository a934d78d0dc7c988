#include "game/assembly/interactions/AtHisFeet.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/loot/areas/InteractionObjectComponent.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/nodes/GardenBedMarkerAction.h"
#include "game/loot/nodes/ResComponentMarker.h"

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
    constexpr float ahead = 0.8f, under = 0.6f;
    static const engine::Layers things{"DropContainer", "ResOnIsland", "Marker"};
    return _before
        .Look(things, ahead, under,
              [](engine::SceneObject& part) {
                  const engine::Component* thing = part.GetAbove<loot::DropContainerComponent>();
                  if (!thing) thing = part.GetAbove<loot::AbstractResComponentMarker>();
                  if (!thing) thing = part.GetAbove<loot::InteractionObjectComponent>();
                  const bool isNode = part.GetAbove<loot::ResComponentMarker>();
                  return thing && !isNode ? &thing->Object() : nullptr;
              })
        .Thing;
}

bool AtHisFeet::Act(items::Cell*) {
    if (!_thing) return false;
    if (auto* container = _thing->GetAbove<loot::DropContainerComponent>()) return _onPickup.Fire(*container), true;
    if (auto* place = _thing->GetAbove<loot::InteractionObjectComponent>()) return place->Click(false), true;
    return _gardenBed && _gardenBed->Action(_thing.Get());
}

}  // namespace actions

SERVICE(actions::AtHisFeet)
