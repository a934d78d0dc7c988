#include "game/ui/windows/WindowPauseSystem.h"

#include "engine/container/Service.h"
#include "game/ui/windows/IWindowManager.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/PauseSettings.h"

namespace ui {

WindowPauseSystem::WindowPauseSystem(WindowOpenedWithType& windowOpenedWithType, PauseSettings& pauseSettings)
    : _windowOpenedWithType(windowOpenedWithType), _pauseSettings(pauseSettings) {
    _windowOpenedWithType.Listen(this, &WindowPauseSystem::OnWindow);
}

void WindowPauseSystem::Dispose() { _windowOpenedWithType.Unlisten(this); }

void WindowPauseSystem::OnWindow(engine::Type manager) {
    const bool isRequired = manager.Has<RequiredPauseSettings>();
    if (std::exchange(_isPauseSettings, isRequired) != isRequired) _pauseSettings.Fire(isRequired);
}

}  // namespace ui

SERVICE(ui::WindowPauseSystem)
