#pragma once
#include "engine/container/Container.h"
#include "engine/core/TypeName.h"

namespace ui {

struct PauseSettings;
struct WindowOpenedWithType;

// Tells when the top window begins or ends to want the paused game's settings.
class WindowPauseSystem final : public engine::Implements<engine::IDisposable> {
public:
    WindowPauseSystem(WindowOpenedWithType& windowOpenedWithType, PauseSettings& pauseSettings);
    void Dispose() override;
    bool IsPaused() const { return _isPauseSettings; }

private:
    void OnWindow(engine::Type manager);
    WindowOpenedWithType& _windowOpenedWithType;
    PauseSettings& _pauseSettings;
    bool _isPauseSettings = false;
};

}  // namespace ui
