#include "game/menus/start/GraphicsTestInMenu.h"

#include "engine/container/Service.h"
#include "engine/device/App.h"
#include "engine/render/Window.h"
#include "engine/scene/Installer.h"
#include "engine/time/Clock.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/GraphicsTest.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/menus/start/StartGameService.h"
#include "game/ui/windows/WindowsController.h"

namespace menus {
namespace {

constexpr double WarmUp = 1, Length = 2;  // seconds

}  // namespace

void GraphicsTestInMenu::Tick() {
    const bool isDue = _startGame.IsFirstStart() && !_settings.IsGraphicsChosen();
    if (!isDue || _windows.OpenWindows() != 1) return Stop();  // what a window covers isn't drawn
    if (!_isRunning) return Begin();
    const double seconds = _clock.Game() - _start;  // no frames come while the game is folded
    if (seconds > WarmUp) ++_frames;
    if (seconds < WarmUp + Length) return;
    Stop();
    const float share = _world.Get<engine::Window>().ShareOfScreen();  // he may yet make it as large as his screen
    app::ChooseGraphics(static_cast<float>(_frames / Length) * share, _settings, _levels, _analytics);
}

void GraphicsTestInMenu::Begin() {
    _isRunning = true;
    _frames = 0;
    _start = _clock.Game();
    app::GraphicsTestState::Checking = true;
    _app.SetFrameLimit(1000);
}
void GraphicsTestInMenu::Stop() {
    if (!std::exchange(_isRunning, false)) return;
    if (dynamic_cast<app::GraphicsTestWindowManager*>(_windows.CurrentWindow())) return;  // it goes on by itself
    app::GraphicsTestState::Checking = false;
    _settings.SetFps();
}

class GraphicsTestInMenuInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<GraphicsTestInMenu>(); }
};

}  // namespace menus

SERVICE(menus::GraphicsTestInMenu)
INSTALLER_OF("Map", menus::GraphicsTestInMenuInstaller)
