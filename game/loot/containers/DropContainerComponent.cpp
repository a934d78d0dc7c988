#include "game/loot/containers/DropContainerComponent.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/worldmap/map/LocationInteractionObject.h"

namespace loot {

void DropContainerComponent::Init() {
    LocationInteractionObject = Object().Get<worldmap::LocationInteractionObject>();
    if (!LocationInteractionObject)
        LocationInteractionObject =
            &worldmap::LocationInteractionObject::AddTo(Object(), Uid, worldmap::MapMarkerType::Container);
}

void DropContainerComponent::OnDisable() {
    Gone.Fire();
    Gone.Clear();
}

}  // namespace loot

COMPONENT(loot::DropContainerComponent)
