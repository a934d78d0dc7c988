#pragma once
#include "game/ui/windows/Hud.h"

namespace actions {
class Movement;
}
namespace engine {
class Text;
}
namespace framework {
class LocalizationManager;
}
namespace quests {
class ShowFlash;
}
namespace world {
class FlyView;
}

namespace markers {

class InteractivePointFocusValidation;
struct RoundPointerHide;
struct RoundPointerShow;

// An arrow on a circle around the crosshair, with the distance. The circle is flat below, where hints are read.
class RoundPointerPanelView final : public ui::AbstractPanel {
public:
    void Inject(framework::LocalizationManager& localization) { _localization = &localization; }
    FIELDS_AFTER(ui::AbstractPanel, _radius, _lowest, _pointer, _arrow, _distanceText, _showFlash)
    void Show(bool on);
    void SetAngle(float degrees);  // 0 points up, 90 to the left
    void SetDistance(int metres);

private:
    void Awake() override;
    float _radius = 200, _lowest = 200;
    engine::Ref<engine::Rectangle> _pointer, _arrow;
    engine::Ref<engine::Text> _distanceText;
    engine::Ref<quests::ShowFlash> _showFlash;
    bool _isShow = false;
    framework::LocalizationManager* _localization = nullptr;
};

// Leads the player to a thing, or his raft while he steers it, except while he is there, or reads a card: it would lie
// on the words.
class RoundPointerPanelManager final
    : public engine::Extends<ui::PanelManager<RoundPointerPanelView>, ui::IHud, engine::ITickable> {
public:
    RoundPointerPanelManager(RoundPointerPanelView* view, actions::Movement& player, world::FlyView& raft,
                             InteractivePointFocusValidation& points, RoundPointerShow& show, RoundPointerHide& hide);
    std::string Uid() const override { return "RoundPointer"; }
    void Listen() override {}
    void Attach(engine::Transform& parent) override;
    void Tick() override;

private:
    const engine::Ref<actions::Movement> _movement;
    const engine::Ref<world::FlyView> _flyView;
    const InteractivePointFocusValidation& _points;
    engine::Ref<engine::SceneObject> _currentGo;  // none while nobody asks
};

}  // namespace markers
