#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/chains/fingers/FlyingFingerSignal.h"
#include "game/chains/fingers/FlyingFingerView.h"
#include "game/ui/windows/ViewInstallers.h"

namespace chains {

class FlyingFingerManager final : public engine::Implements<> {
public:
    FlyingFingerManager(FlyingFingerSignal& signal, FlyingFingerView* view) {
        signal.Listen(this, [view](const std::string& uid, bool on) {
            if (view) on ? view->Show(uid) : view->Hide();
        });
    }
};

class FlyingFingerInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<FlyingFingerSignal>();
        BindInterfaceWindow<FlyingFingerView>("FlyingFinger");
        Bind<FlyingFingerManager>().AtStart();
    }
};

}  // namespace chains

SERVICE(chains::FlyingFingerManager)
INSTALLER_OF("Game", chains::FlyingFingerInstaller)
