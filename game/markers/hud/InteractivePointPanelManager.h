#pragma once
#include "game/ui/windows/Hud.h"

namespace engine {
class Interface;
}

namespace markers {

class APointPanel;
class InteractivePointComponent;
class InteractivePointFactoryFacade;
class InteractivePointFocusValidation;

class InteractivePointPanel final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, PanelsContainer)
    engine::Ref<engine::Rectangle> PanelsContainer;
};

struct InteractivePointPanelManagerNeeds {
    using FromContainer = void;
    InteractivePointFocusValidation& _focus;
    InteractivePointFactoryFacade& _factory;
    engine::Interface& _interface;
};

// While the player looks at a point from afar, its panel is open on the HUD, under the point.
class InteractivePointPanelManager final
    : public engine::Extends<ui::PanelManager<InteractivePointPanel>, ui::IHud, engine::ILateTickable>,
      InteractivePointPanelManagerNeeds {
public:
    InteractivePointPanelManager(InteractivePointPanel* view, InteractivePointPanelManagerNeeds needs)
        : Extends(view), InteractivePointPanelManagerNeeds(needs) {}
    std::string Uid() const override { return "InteractivePointPanel"; }
    void Listen() override {}
    void LateTick() override;

private:
    void Show(InteractivePointComponent* point);
    engine::Ref<InteractivePointComponent> _point;
    engine::Ref<APointPanel> _panel;
};

}  // namespace markers
