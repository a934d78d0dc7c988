#pragma once
#include "game/ui/highlight/InteractableComponent.h"

namespace markers {
class Marker;
}

namespace chains {

class InteractableText;

// A HUD marker as something that guides can point at: it frames itself, and is then seen from everywhere.
class InteractableComponentMarker final : public ui::InteractableComponent {
public:
    FIELDS_AFTER(ui::InteractableComponent, _square, _circle, _label)
    bool IsSelect = false, IsAlwaysSelect = false;  // framed without a guide, too
    std::string Txt;                                // beside it, while a guide points at it
    ui::InteractableViewType InteractableType = ui::InteractableViewType::Square;

    void SetComponentUid(markers::Marker& marker);
    void ChangeSize(bool small);
    bool IsCustomizedSelect() const override { return true; }
    void Select() override;
    void Deselect() override;
    void Click() override;

private:
    void OnEnable() override { Frame(IsSelected() || IsSelect || IsAlwaysSelect); }
    void Frame(bool on);
    engine::Ref<markers::Marker> _marker;
    engine::Ref<engine::SceneObject> _square, _circle;
    engine::Ref<InteractableText> _label;
};

}  // namespace chains
