#include "game/chains/highlight/InteractableComponentMarker.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/markers/edges/Marker.h"

namespace chains {

void InteractableComponentMarker::SetComponentUid(markers::Marker& marker) {
    _marker = &marker;
    ui::InteractableComponent::SetComponentUid(marker.SupportUid);
}
void InteractableComponentMarker::ChangeSize(bool small) {
    const float scale = small ? 0.45f : 0.6f;
    for (const auto& frame : {_square, _circle}) frame->GetTransform().SetLocalScale({scale, scale, scale});
}

void InteractableComponentMarker::Select() {
    Frame(true);
    if (!_label) return;
    _label->Show(Txt, IsTextUp());
    _label->Place(*GetRectangle());
}
void InteractableComponentMarker::Deselect() {
    if (_label) _label->Object().SetActive(false);
    Frame(IsSelect || IsAlwaysSelect);
}
void InteractableComponentMarker::Frame(bool on) {
    _square->SetActive(on && InteractableType == ui::InteractableViewType::Square);
    _circle->SetActive(on && InteractableType == ui::InteractableViewType::Circle);
    if (_marker) _marker->IsAlwaysVisible = on;
}
void InteractableComponentMarker::Click() {
    ui::InteractableComponent::Click();
    if (std::exchange(IsSelect, false)) Deselect();
}

}  // namespace chains

COMPONENT(chains::InteractableComponentMarker)
