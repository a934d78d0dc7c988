#pragma once
#include "game/menus/photo/Joystick.h"
#include "game/menus/photo/TwoButtonManager.h"
#include "game/menus/photo/UIPhotoModeView.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace ads {
class AnalyticsRaft;
}
namespace engine {
class Aside;
class Device;
class Files;
class Texture;
}  // namespace engine
namespace framework {
class LocalizationManager;
}

namespace menus {

class CameraManager;
class FileTexture;

class PhotoModeManagerTransitions final : public engine::Implements<> {
public:
    explicit PhotoModeManagerTransitions(ui::WindowsController& windows)
        : Photo(windows.Window<TwoButtonManager, TwoButtonManagerData>()) {}
    const ui::OpenSignal<TwoButtonManagerData> Photo;
};

struct PhotoModeManagerNeeds {
    using FromContainer = void;
    PhotoModeManagerTransitions& _transitions;
    CameraManager& _cameraManager;
    FileTexture& _fileTexture;
    framework::LocalizationManager& _localization;
    ads::AnalyticsRaft& _analytics;
    engine::Aside& _aside;
    engine::Device& _device;
    engine::Files& _files;
};

// The player looks at himself and his raft from outside, and takes pictures.
class PhotoModeManager final : public engine::Extends<ui::WindowManager<UIPhotoModeView>>, PhotoModeManagerNeeds {
public:
    using Transitions = PhotoModeManagerTransitions;
    PhotoModeManager(UIPhotoModeView* view, PhotoModeManagerNeeds needs)
        : Extends(view), PhotoModeManagerNeeds(needs) {}
    void Show() override;
    void Listen() override;
    void Hide(engine::Callback<> onComplete) override;

private:
    void OnAction();
    void PhotoReady(const std::string& file);
    bool OnSave();
    void OnShare();
    void OnHome();

    photo::Joystick _joystick;
    std::string _filename;  // of the last snapshot
    std::shared_ptr<engine::Texture> _photo;
    bool _isTaking = false;
};

}  // namespace menus
