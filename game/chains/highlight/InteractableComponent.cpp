#include "game/chains/highlight/InteractableComponent.h"

#include "engine/scene/ComponentType.h"
#include "game/chains/guides/CollectorButtons.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace chains {

void InteractableComponent::OnEnable() { CollectorButtons::Add(*this); }
void InteractableComponent::OnDisable() { CollectorButtons::Remove(*this); }
void InteractableComponent::OnPointerClick(engine::PointerEvent&) {
    if (!Get<ui::UISimpleButton>()) Click();
}

}  // namespace chains

COMPONENT(chains::InteractableComponent)
