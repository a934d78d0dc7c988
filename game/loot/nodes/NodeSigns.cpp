#include "game/loot/nodes/NodeSigns.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/loot/nodes/MarkerIconName.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/world/places/ILocationInteractionsProxy.h"

namespace loot {

void NodeSigns::Show(engine::SceneObject& thing, world::LocationInteractionObject* sign) {
    if (sign) _interactions.Add(*sign, true);
    if (thing.Get<MarkerIconName>()) _markers.AddOnlyWink({.Root = &thing, .Distance = 5});
}
void NodeSigns::Hide(engine::SceneObject& thing, world::LocationInteractionObject* sign) {
    thing.SetActive(false);
    if (sign) _interactions.Add(*sign, false);
}
void NodeSigns::Forget(engine::SceneObject& thing) { _markers.Delete(thing); }

}  // namespace loot

SERVICE(loot::NodeSigns)
