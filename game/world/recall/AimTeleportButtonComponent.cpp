/*
 * Passes a press of the UISimpleButton on its own object to the activity controller's Interact,
 * unless the HUD buttons are blocked; if there is no such button, Awake subscribes to nothing.
 */
#include "game/world/recall/AimTeleportButtonComponent.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/activities/ActivityController.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace world {

void AimTeleportButtonComponent::Awake() {
    if (auto* button = Get<ui::UISimpleButton>()) button->Listen(this, &AimTeleportButtonComponent::OnClick);
}
void AimTeleportButtonComponent::OnClick() {
    if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::HudButtons)) _activities->Interact();
}

}  // namespace world

COMPONENT(world::AimTeleportButtonComponent)
