#include "game/loot/pickables/PickableComponent.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace loot {

void PickableComponent::Disable() {
    if (auto* collider = Get<engine::Collider>()) collider->SetEnabled(false);
}

}  // namespace loot

COMPONENT(loot::PickableComponent)
COMPONENT(loot::FloatingItemComponent)
