#pragma once
#include "engine/container/Requests.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/windows/Hud.h"
#include "game/ui/windows/WindowsController.h"

namespace actions {
class UITouchpad;
}
namespace app {
struct StatisticsAdd;
}
namespace player {
class HudPanelView;
}
namespace ui {
class Shading;
class UISimpleButton;
class UISwitchButton2;
struct Pause;
}  // namespace ui

namespace world {

class FlightEngine;
class FlightManager;
class FlyRotationManager;
class FlyRotationPanelView;
class FlyView;
struct FlightInterfaceEnable;
struct TurnSwitcher;

class FlightInterfaceView final : public ui::AbstractWindowPrefab {
public:
    void Inject(FlyView& raft) { _raft = &raft; }
    FIELDS_AFTER(ui::AbstractWindowPrefab, _flyRotation, _goButton, _exitButton, _landingButton, _questButton,
                 _optionsButton, _touchpad)
    struct Actions {
        engine::Callback<> Go, Exit, Land, Quest, Options;
        engine::Callback<bool> Left, Right;
    };
    void Listen(Actions actions);  // a button without a use stays hidden
    void Unlisten() override;
    actions::UITouchpad& Touchpad() const { return *_touchpad; }

private:
    void Update() override;
    engine::Ref<FlyRotationPanelView> _flyRotation;
    engine::Ref<ui::UISwitchButton2> _goButton;
    engine::Ref<ui::UISimpleButton> _exitButton, _landingButton, _questButton, _optionsButton;
    engine::Ref<actions::UITouchpad> _touchpad;
    FlyView* _raft = nullptr;
};

struct FlightInterfaceManagerNeeds {
    using FromContainer = void;
    FlightManager& _flight;
    FlightEngine& _engine;
    FlyRotationManager& _flyRotation;
    engine::All<ui::IPanel> _panels;
    FlightInterfaceEnable& _flightInterfaceEnable;
    FlyView& _raft;
    ui::WindowsController& _windows;
    player::HudPanelView& _hud;
    ui::Shading& _shading;
    app::StatisticsAdd& _statisticsAdd;
    TurnSwitcher& _turnSwitcher;
    ui::Pause& _pause;
};

// The window at the helm: go, turn, land, leave. A part of the HUD stands in it meanwhile.
class FlightInterfaceManager final : public engine::Extends<ui::WindowManager<FlightInterfaceView>, ui::IOpen<bool>>,
                                     FlightInterfaceManagerNeeds {
public:
    FlightInterfaceManager(FlightInterfaceView* view, FlightInterfaceManagerNeeds needs);
    void Open(bool goAfterOpen) override { _goAfterOpen = goAfterOpen; }
    void Show() override;
    void Listen() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void Begin();
    void SwitchThrust();
    void Leave(engine::Callback<> afterwards);  // behind a black screen
    void AttachPanels(engine::Transform& parent);

    ui::OpenSignal<> _options;
    ui::OpenSignal<quests::OpenJournalPanelValue> _journal;
    bool _goAfterOpen = false;
};

}  // namespace world
