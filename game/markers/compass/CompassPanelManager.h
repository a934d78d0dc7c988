#pragma once
#include "game/markers/compass/CompassIconType.h"
#include "game/ui/windows/Hud.h"

#include <vector>

namespace actions {
class Movement;
}
namespace app {
struct ExtraSettings;
}
namespace engine {
class Rectangle;
}

namespace markers {

class CompassIconView;
struct CompassObject;

class CompassPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, Place, _icons)
    engine::Ref<engine::Rectangle> Place;         // the strip
    CompassIconView* Make(CompassIconType type);  // none for a type without a look

private:
    std::vector<engine::Ref<CompassIconView>> _icons;  // the looks
};

// A strip from a quarter turn to the left to one to the right. Of icons that lie over each other one is seen, by what
// matters most just then. Nobody fills it yet.
class CompassPanelManager final : public engine::Extends<ui::PanelManager<CompassPanelView>, ui::IHud> {
public:
    CompassPanelManager(CompassPanelView* view, actions::Movement& player, app::ExtraSettings& settings)
        : Extends(view), _player(player), _settings(settings) {}
    std::string Uid() const override { return "Compass"; }
    void Listen() override {}
    void Show(const std::vector<CompassObject>& objects);

private:
    struct CompassIcon {
        engine::Ref<CompassIconView> View;
        bool IsUse = false;
    };
    CompassIconView* Take(CompassIconType type);
    void CheckCross();
    bool IsCross(const CompassIconView& a, const CompassIconView& b) const;

    actions::Movement& _player;
    app::ExtraSettings& _settings;
    std::vector<CompassIcon> _views;
};

}  // namespace markers
