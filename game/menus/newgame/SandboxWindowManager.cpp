#include "game/menus/newgame/SandboxWindowManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/Loading.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/ViewInstallers.h"

namespace menus {

void SandboxWindow::Listen(engine::Callback<> onPlay, engine::Callback<> onClose) {
    _play->Listen(std::move(onPlay));
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void SandboxWindow::Unlisten() {
    _play->Unlisten();
    _close->Unlisten();
}

void SandboxWindowManager::Show() {
    _analytics.SandboxUnlock();
    WindowManager::Show();
}
void SandboxWindowManager::Listen() {
    _view->Listen({this, &SandboxWindowManager::OnPlay}, {this, [this] { CloseSelf(); }});
}
void SandboxWindowManager::OnPlay() {
    app::SaveFlags::SandboxEnabled = true;
    _loading.LoadScene("Game");
}

class SandboxInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<SandboxWindowManager>();
        BindInterfaceWindow<SandboxWindow>("SandboxWindow");
    }
};

}  // namespace menus

COMPONENT(menus::SandboxWindow)
SERVICE(menus::SandboxWindowManager)
INSTALLER_OF("Map", menus::SandboxInstaller)
