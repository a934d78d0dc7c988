#include "game/menus/photo/PhotoModeManager.h"

#include "engine/container/Service.h"
#include "engine/device/Device.h"
#include "engine/render/Sprite.h"
#include "engine/storage/Files.h"
#include "engine/time/Aside.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/utilities/D.h"
#include "game/menus/photo/CameraManager.h"
#include "game/menus/photo/FileTexture.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/ViewInstallers.h"

#include <utility>

namespace menus {

void PhotoModeManager::Show() {
    _analytics.PhotoOpen();
    _cameraManager.Show(true);
    _cameraManager.Listen(_joystick);
    WindowManager::Show();
}
void PhotoModeManager::Listen() {
    _view->Listen(_joystick, {this, &PhotoModeManager::OnAction}, {this, &PhotoModeManager::OnHome});
}
void PhotoModeManager::OnHome() {
    if (!_isTaking) CloseSelf();  // he sees his picture first
}
void PhotoModeManager::Hide(engine::Callback<> onComplete) {
    _cameraManager.Show(false);
    WindowManager::Hide(std::move(onComplete));
}

// The file is packed and written beside the game.
void PhotoModeManager::OnAction() {
    if (std::exchange(_isTaking, true)) return;
    _photo = _cameraManager.GetPhoto();
    _aside.Do<std::string>([photo = _photo, file = _fileTexture.GetFileName("jpg", "raft", ""),
                            &files = _files] { return FileTexture::Save(files, *photo, file); },
                           {this, &PhotoModeManager::PhotoReady});
    _analytics.PhotoCreate();
}
void PhotoModeManager::PhotoReady(const std::string& file) {
    _isTaking = false;
    _filename = file;
    _transitions.Photo.Fire({.Sprite = engine::Sprite::Whole(_photo, "photo"),
                             .OnShare = {this, &PhotoModeManager::OnShare},
                             .OnSave = [this] { return OnSave(); }});
}

bool PhotoModeManager::OnSave() {
    _analytics.PhotoDownload();
    if (!_files.MakeFolder(_files.Pictures())) {
        framework::D::ErrorFormat("[{0}]| can't find path for save photo", "PhotoModeManager");
        OnShare();
        return false;
    }
    return !_fileTexture.SaveToJpg(*_photo, "", _files.Pictures()).empty();
}
void PhotoModeManager::OnShare() {
    _device.Share(_localization.Get("Sharing.Header"), _localization.Get("Sharing.Text"), _filename);
    _analytics.PhotoShare();
}

class PhotoModeInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<PhotoModeManager>();
        Bind<PhotoModeManagerTransitions>();
        Bind<TwoButtonManager>();
        Bind<FileTexture>();
        BindCopy<CameraManager>("Photo/Camera");
        BindControllerWindow<UIPhotoModeView>("PhotoMode");
        BindWindow<TwoButtonView>("Photo");
    }
};

}  // namespace menus

SERVICE(menus::PhotoModeManagerTransitions)
SERVICE(menus::PhotoModeManager)
TRAIT(menus::PhotoModeManager, ui::RequiredPauseSettings())
INSTALLER_OF("Game", menus::PhotoModeInstaller)
