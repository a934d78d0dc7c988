#pragma once
#include "game/chains/highlight/InteractableComponent.h"

namespace markers {
class Marker;
}

namespace chains {

// A HUD marker as something that guides can point at: it frames itself, and is then seen from everywhere.
class InteractableComponentMarker final : public InteractableComponent {
public:
    FIELDS_AFTER(InteractableComponent, _square, _circle)
    bool IsSelect = false, IsAlwaysSelect = false;  // held
    InteractableViewType InteractableType = InteractableViewType::Square;

    void SetComponentUid(markers::Marker& marker);
    void ChangeSize(bool small);
    bool IsCustomizedSelect() const override { return true; }
    void Select() override { Frame(true); }
    void Deselect() override { Frame(IsSelect || IsAlwaysSelect); }
    void Click() override;

private:
    void OnEnable() override { Frame(IsSelected() || IsSelect || IsAlwaysSelect); }
    void Frame(bool on);
    engine::Ref<markers::Marker> _marker;
    engine::Ref<engine::SceneObject> _square, _circle;
};

}  // namespace chains
