#include "game/loot/nodes/NodeSigns.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/loot/nodes/MarkerIconName.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/world/places/ILocationInteractionsProxy.h"

namespace loot {

void NodeSigns::Show(engine::SceneObject& thing, world::LocationInteractionObject* sign) {
    if (sign) _interactions.Add(*sign, true);
    constexpr float reach = actions::HelperRaycast::RAYCAST_DISTANCE;  // what glows can be taken from there
    if (thing.Get<MarkerIconName>()) _markers.AddOnlyWink({.Root = &thing, .Distance = reach});
}
void NodeSigns::Hide(engine::SceneObject& thing, world::LocationInteractionObject* sign) {
    thing.SetActive(false);
    if (sign) _interactions.Add(*sign, false);
}
void NodeSigns::Forget(engine::SceneObject& thing) { _markers.Delete(thing); }

}  // namespace loot

SERVICE(loot::NodeSigns)
