#include "game/menus/start/StartGameService.h"

#include "engine/container/Service.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/Loading.h"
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
                                   app::Loading& loading)
    : _windows(windows), _dataService(dataService), _loading(loading), _firstStart(!dataService.Has(PlayStarted)) {}

void StartGameService::StartGame(bool detectGraphics, engine::Callback<> callback) {
    _callback = std::move(callback);
    detectGraphics ? DetectGraphics({this, &StartGameService::StartGameInternal}) : StartGameInternal();
}

void StartGameService::DetectGraphics(engine::Callback<> callback) {
    _windows.Window<app::GraphicsTestWindowManager, engine::Callback<>>().Fire(std::move(callback));
}

void StartGameService::StartGameInternal() {
    if (std::exchange(_firstStart, false)) {
        _dataService.SetBool(PlayStarted, true);
        _dataService.Save();
    }
    app::SaveFlags::SandboxEnds = true;
    std::exchange(_callback, {})();
    _loading.LoadScene("Game");
}

}  // namespace menus

SERVICE(menus::StartGameService)
