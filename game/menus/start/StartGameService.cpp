#include "game/menus/start/StartGameService.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/Loading.h"
#include "game/app/startup/MyVideoPlayer.h"
#include "game/framework/storage/IDataService.h"
#include "game/ui/windows/WindowsController.h"

#include <utility>

namespace app {
class GraphicsTestWindowManager;
}

namespace menus {
namespace {

constexpr const char* PlayStarted = "play.started";

}  // namespace

StartGameService::StartGameService(ui::WindowsController& windows, framework::IDataService& dataService,
                                   app::Loading& loading, app::MyVideoPlayer* film)
    : _windows(windows),
      _dataService(dataService),
      _loading(loading),
      _firstStart(!dataService.Has(PlayStarted)),
      _film(film) {
    if (_film) _film->Object().SetActive(_firstStart);  // its pictures are made while he reads the menu
}

void StartGameService::StartGame(bool detectGraphics, engine::Callback<> callback) {
    const engine::Callback<> go(this, [this, detectGraphics] {
        detectGraphics ? DetectGraphics({this, &StartGameService::StartGameInternal}) : StartGameInternal();
    });
    _callback = std::move(callback);
    const bool isFirst = std::exchange(_firstStart, false);  // the menu measures nothing any more
    if (!isFirst || !_callback || !_film) return go();
    std::exchange(_callback, {})();  // the menu goes
    _film->ShowVideo(go);
}

void StartGameService::DetectGraphics(engine::Callback<> callback) {
    _windows.Window<app::GraphicsTestWindowManager, engine::Callback<>>().Fire(std::move(callback));
}

void StartGameService::StartGameInternal() {
    if (!_dataService.Has(PlayStarted)) {
        _dataService.SetBool(PlayStarted, true);
        _dataService.Save();
    }
    app::SaveFlags::SandboxEnds = true;
    std::exchange(_callback, {})();
    _loading.LoadScene("Game");
}

}  // namespace menus

SERVICE(menus::StartGameService)
