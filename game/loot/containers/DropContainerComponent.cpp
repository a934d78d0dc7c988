#include "game/loot/containers/DropContainerComponent.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/world/places/LocationInteractionObject.h"

namespace loot {

void DropContainerComponent::Init() {
    LocationInteractionObject = Object().Get<world::LocationInteractionObject>();
    if (!LocationInteractionObject)
        LocationInteractionObject =
            &world::LocationInteractionObject::AddTo(Object(), Uid, world::MapMarkerType::Container);
}

void DropContainerComponent::OnDisable() {
    Gone.Fire();
    Gone.Clear();
}

}  // namespace loot

COMPONENT(loot::DropContainerComponent)
