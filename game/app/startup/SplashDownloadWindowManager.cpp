#include "game/app/startup/SplashDownloadWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/scene/Scenes.h"
#include "engine/time/Later.h"
#include "game/app/assets/ProgressInfo.h"
#include "game/app/assets/ProxyDownloadService.h"
#include "game/app/startup/ApplicationInitSystem.h"
#include "game/app/startup/HintsPanel.h"
#include "game/app/startup/LevelManager.h"
#include "game/app/startup/NotEnoughStorageSpaceWindowManager.h"
#include "game/app/startup/SplashDownloadWindow.h"
#include "game/framework/localization/Localization.h"
#include "game/items/viewer/Items3dPanelManager.h"
#include "game/ui/windows/WindowsController.h"

namespace app {

SplashDownloadWindowManager::SplashDownloadWindowManager(SplashDownloadWindow* window,
                                                         SplashDownloadWindowManagerNeeds needs)
    : Extends(window), SplashDownloadWindowManagerNeeds(needs) {
    _proxyDownloadService.OnDone().Listen(this, &SplashDownloadWindowManager::OnDownloadDown);
    _proxyDownloadService.OnNoInternet().Listen(this, &SplashDownloadWindowManager::OnNoInternet);
    _proxyDownloadService.OnSpaceNotEnough().Listen(this, &SplashDownloadWindowManager::OnSpaceNotEnough);
}

void SplashDownloadWindowManager::Show() {
    AbstractWindowManager::Show();
    _view->SetVersion(engine::Format(_localization.Get("GameOver", "Version"), _app.Version));
    _hintsPanelManager.Attach(_view->RandomHintsPlace());
    _item3dPanelManager.Attach(_view->Item3dPlace());
    _view->Progress().SetTitle(_localization.Get(ProgressInfo::NAME));
    _statesLocalizations = {_localization.Get("ProgressPanel.StateIdle"),
                            _localization.Get("ProgressPanel.StateDownload"),
                            _localization.Get("ProgressPanel.StateExtract"),
                            _localization.Get("ProgressPanel.StateLoad"), _localization.Get("Loading.Completed")};
    _isOpen = true;
    _view->ShowLogos({this, &SplashDownloadWindowManager::OnLogosShown});
    if (_device.Platform() == engine::SystemKind::Android) _applicationInitSystem.SendMessageLoadingComplete();
}
void SplashDownloadWindowManager::Hide(engine::Callback<> onComplete) {
    AbstractWindowManager::Hide(std::move(onComplete));
    _hintsPanelManager.Detach();
    _isOpen = false;
}
void SplashDownloadWindowManager::Listen() { _item3dPanelManager.Listen(); }
void SplashDownloadWindowManager::Unlisten() {
    _item3dPanelManager.Unlisten();
    AbstractWindowManager::Unlisten();
}

void SplashDownloadWindowManager::Tick() {
    // The next scene takes few frames: the bar keeps step with each.
    if (!_isOpen || (!_sceneLoading && _frameCounter-- > 0)) return;
    _frameCounter = UPDATE_DELAY;
    SetState(_proxyDownloadService.ProgressInfo());
    SetProgress(_proxyDownloadService.ProgressInfo());
}

void SplashDownloadWindowManager::SetState(const ProgressInfo& info) {
    const std::string& text = _statesLocalizations[static_cast<std::size_t>(info.State())];
    _view->Progress().SetTitle(info.State() == ProgressState::Downloading
                                   ? engine::Format(text, FromSecondsToText(info.TimeLeft(), _localization))
                                   : text);
}
void SplashDownloadWindowManager::SetProgress(const ProgressInfo& info) {
    if (info.State() == ProgressState::Done && _sceneLoading) return SetSceneLoadProgress(_sceneLoading->Progress());
    LoadProgressComponent& progress = _view->Progress();
    progress.SetProgress(info.State() == ProgressState::Loading ? 1 : info.Progress());
    if (info.State() == ProgressState::Downloading)
        progress.SetDownloadProgress(info.Current(), info.Total);
    else
        progress.SetProgress(info.Current(), info.Total);
}
void SplashDownloadWindowManager::SetSceneLoadProgress(float value) {
    if (!_view) return;
    _view->Progress().SetProgress(value * 100, 100);
    _view->Progress().SetProgress(value);
}

void SplashDownloadWindowManager::OnDownloadDown(bool success) {
    if (!success) return;
    SetSceneLoadProgress(0);
    _sceneLoading = _levelManager.LoadAsyncScene("Map");
    _sceneLoading->AllowActivation(_isLogosShown);
}

void SplashDownloadWindowManager::OnLogosShown() {
    _isLogosShown = true;
    if (std::exchange(_needOpenNoInternetPopUp, false))
        OnNoInternet();
    else if (std::exchange(_needOpenNoSpacePopUp, false))
        OnSpaceNotEnough();
    else if (_sceneLoading)
        _sceneLoading->AllowActivation(true);
}

// A check that goes on failing is tried once a second.
void SplashDownloadWindowManager::OnNoInternet() {
    if (!_isOpen)
        _needOpenNoInternetPopUp = true;
    else
        _later.In(
            this, 1, [this] { _proxyDownloadService.StartDownload(); }, engine::Timing::Real);
}

void SplashDownloadWindowManager::OnSpaceNotEnough() {
    if (!_isOpen) {
        _needOpenNoSpacePopUp = true;
        return;
    }
    using Popup = NotEnoughStorageSpaceWindowManager;
    _windowsController.Window<Popup, Popup::Data>().Fire({.Uid = "NotEnoughSpaceForBundles",
                                                          .NeedSpace = ProxyDownloadService::SPACE_REQUIRED,
                                                          .OnClose = {this, [this] {
                                                                          _windowsController.Close<Popup>();
                                                                          _proxyDownloadService.StartDownload();
                                                                      }}});
}

}  // namespace app

SERVICE(app::SplashDownloadWindowManager)
