#include "game/menus/internet/NoInternetService.h"

#include "engine/container/Service.h"
#include "engine/device/Reachability.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/app/time/EndGameTimer.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

namespace menus {

NoInternetService::NoInternetService(ui::WindowOpenedWithType& windowOpenedWithType, app::EndGameTimer& endGameTimer,
                                     app::SceneManagerProxy& scenes, engine::Reachability& reachability)
    : _windowOpenedWithType(windowOpenedWithType),
      _endGameTimer(endGameTimer),
      _scenes(scenes),
      _reachability(reachability),
      _data{.OnClose = {this, [this] { _isOpen = false; }}, .TextIndex = 2} {
    _windowOpenedWithType.Listen(this, &NoInternetService::OnWindow);
    _endGameTimer.Listen(this, [this](int id) {
        if (id == _timerId) _timerId = -1;
    });
}
void NoInternetService::Dispose() {
    _windowOpenedWithType.Unlisten(this);
    _endGameTimer.Unlisten(this);
}

void NoInternetService::OnWindow(engine::Type window) {
    if (_timerId != -1 || _isOpen || !window.Has<ui::RequiredInternetCheck>()) return;
    if (_scenes.IsSceneActive("Splash") || _scenes.IsSceneActive("Map")) return;
    _isOffline = !_reachability.Reachable();
}

void NoInternetListenerWindowsController::OnOpen(const NoInternetManagerData& data) {
    _windows.Window<NoInternetManager, NoInternetManagerData>().Fire(data);
}
void NoInternetListenerWindowsSequencer::OnOpen(const NoInternetManagerData& data) {
    _sequencer.AddInQueue<NoInternetManager>(data);
}

}  // namespace menus

SERVICE(menus::NoInternetService)
SERVICE(menus::NoInternetListenerWindowsController)
SERVICE(menus::NoInternetListenerWindowsSequencer)
