#include "game/ui/highlight/InteractableComponent.h"

#include "engine/scene/ComponentType.h"
#include "game/ui/highlight/CollectorButtons.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace ui {

void InteractableComponent::OnEnable() { CollectorButtons::Add(*this); }
void InteractableComponent::OnDisable() { CollectorButtons::Remove(*this); }
void InteractableComponent::OnPointerClick(engine::PointerEvent&) {
    if (!Get<UISimpleButton>()) Click();
}

}  // namespace ui

COMPONENT(ui::InteractableComponent)
