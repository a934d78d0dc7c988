#pragma once
#include "engine/container/Container.h"
#include "game/ui/windows/Panels.h"

namespace actions {
class MovementControllerSettings;
}
namespace app {
struct StatisticsAdd;
}
namespace engine {
class Clock;
}
namespace ui {
class WindowsController;
}

namespace world {

class FlyView;

// A button that turns the raft while it is held.
class FlyRotationButton final : public engine::Component, public engine::IPointerDown, public engine::IPointerUp {
public:
    void Listen(engine::Callback<bool> onPress) { _onPress = std::move(onPress); }
    void OnPointerDown(engine::PointerEvent&) override { Press(true); }
    void OnPointerUp(engine::PointerEvent&) override { Press(false); }

private:
    void OnDisable() override;
    void Press(bool pressed);
    engine::Callback<bool> _onPress;
};

class FlyRotationPanelView final : public ui::AbstractPanel {
public:
    FIELDS_AFTER(ui::AbstractPanel, _leftButton, _rightButton)
    void Listen(engine::Callback<bool> onLeft, engine::Callback<bool> onRight);
    void Unlisten() override { Listen({}, {}); }

private:
    engine::Ref<FlyRotationButton> _leftButton, _rightButton;
};

struct FlyRotationManagerNeeds {
    using FromContainer = void;
    actions::MovementControllerSettings& _settings;
    FlyView& _raft;
    app::StatisticsAdd& _statisticsAdd;
    ui::WindowsController& _windows;
    engine::Clock& _clock;
};

// Turns the flying raft while a button is held.
class FlyRotationManager final : public engine::Implements<engine::ITickable>, FlyRotationManagerNeeds {
public:
    explicit FlyRotationManager(FlyRotationManagerNeeds needs) : FlyRotationManagerNeeds(needs) {}
    void OnLeft(bool pressed) { Turn(-1, pressed, "flight.left.click"); }
    void OnRight(bool pressed) { Turn(1, pressed, "flight.right.click"); }
    void Stop() { _rotate = 0; }
    void Tick() override;

private:
    void Turn(float rotate, bool pressed, const char* statistics);
    float _rotate = 0;
    int _lastOpenWindows = 0;  // a window that opens over the button lets it go
};

}  // namespace world
