#include "engine/scene/Installer.h"
#include "game/chains/guides/FingerSignals.h"

namespace chains {

class ShowFingersManager;

class ButtonsWindowsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<RunFinger, FingerClicked, FingerShadowClicked, ShowFingerNowSignal, UnShowFingersSignal>();
        Bind<ShowFingersManager>().AtStart();
    }
};

}  // namespace chains

INSTALLER_OF("Game", chains::ButtonsWindowsInstaller)
