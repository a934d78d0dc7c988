#pragma once
#include "engine/time/Tween.h"
#include "game/ui/widgets/ActionButtons.h"

namespace engine {
class Group;
}

namespace menus {

ENUM(PanelPosition, Left = -1, Center, Right)

// One way to play: a picture that swings into its place.
class ModePanel final : public ui::UIButtonForMainScreenPanel {
public:
    FIELDS_AFTER(ui::UIButtonForMainScreenPanel, _bg, _name, _extra, _panelPosition)
    void SetPanelPosition(PanelPosition position) { _panelPosition = position; }
    void PlayAnimation();

private:
    engine::Ref<engine::Image> _bg;
    engine::Ref<engine::Text> _name;
    engine::Ref<engine::Group> _extra;
    PanelPosition _panelPosition = PanelPosition::Center;
    engine::Tween _sequence;
};

}  // namespace menus
