#pragma once
#include "game/ui/windows/WindowManager.h"

#include <array>
#include <memory>
#include <string>

namespace engine {
class App;
class Device;
class Later;
class SceneLoad;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items3dPanelManager;
}
namespace ui {
class WindowsController;
}  // namespace ui

namespace app {

class ApplicationInitSystem;
class HintsPanelManager;
class LevelManager;
class ProgressInfo;
class SplashDownloadWindow;
struct IProxyDownloadService;

struct SplashDownloadWindowManagerNeeds {
    using FromContainer = void;
    framework::LocalizationManager& _localization;
    HintsPanelManager& _hintsPanelManager;
    items::Items3dPanelManager& _item3dPanelManager;
    LevelManager& _levelManager;
    IProxyDownloadService& _proxyDownloadService;
    ui::WindowsController& _windowsController;
    ApplicationInitSystem& _applicationInitSystem;
    engine::App& _app;
    engine::Device& _device;
    engine::Later& _later;
};

// Shows how the check of the assets goes. "Map" loads behind it, and comes when the check is over and the logo is gone.
class SplashDownloadWindowManager final
    : public engine::Extends<ui::WindowManager<SplashDownloadWindow>, engine::ITickable>,
      SplashDownloadWindowManagerNeeds {
public:
    static constexpr int UPDATE_DELAY = 10;  // frames

    SplashDownloadWindowManager(SplashDownloadWindow* window, SplashDownloadWindowManagerNeeds needs);
    void Show() override;
    void Hide(engine::Callback<> onComplete) override;
    void Listen() override;
    void Unlisten() override;
    void Tick() override;

private:
    void SetState(const ProgressInfo& info);
    void SetProgress(const ProgressInfo& info);
    void SetSceneLoadProgress(float progress);
    void OnDownloadDown(bool success);
    void OnNoInternet();
    void OnSpaceNotEnough();
    void OnLogosShown();

    std::array<std::string, 5> _statesLocalizations;
    bool _isOpen = false, _isLogosShown = false, _needOpenNoInternetPopUp = false, _needOpenNoSpacePopUp = false;
    int _frameCounter = 0;
    std::shared_ptr<engine::SceneLoad> _sceneLoading;
};

}  // namespace app
