#pragma once
#include "engine/container/Container.h"

namespace app {
class Loading;
class MyVideoPlayer;
}  // namespace app
namespace framework {
struct IDataService;
}
namespace ui {
class WindowsController;
}

namespace menus {

struct IStartGameService {
    virtual ~IStartGameService() = default;
    virtual bool IsFirstStart() const = 0;  // the raft was never entered
    virtual void StartGame(bool detectGraphics,
                           engine::Callback<> callback) = 0;  // which runs just before the scene changes
    virtual void StartGameImmediately() = 0;
    virtual void DetectGraphics(engine::Callback<> callback) = 0;
};

// Leads from the menu to the raft, the first time over a film.
class StartGameService final : public engine::Implements<IStartGameService> {
public:
    StartGameService(ui::WindowsController& windows, framework::IDataService& dataService, app::Loading& loading,
                     app::MyVideoPlayer* film);
    bool IsFirstStart() const override { return _firstStart; }
    void StartGame(bool detectGraphics, engine::Callback<> callback) override;
    void StartGameImmediately() override { StartGame(false, {}); }
    void DetectGraphics(engine::Callback<> callback) override;

private:
    void StartGameInternal();
    ui::WindowsController& _windows;
    framework::IDataService& _dataService;
    app::Loading& _loading;
    bool _firstStart;
    engine::Callback<> _callback;
    engine::Ref<app::MyVideoPlayer> _film;
};

}  // namespace menus
