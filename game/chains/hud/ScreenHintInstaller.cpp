#include "game/app/installers/ViewInstallers.h"
#include "game/chains/hud/ScreenHintSignals.h"

namespace chains {

class ScreenHintManager;
class ScreenHintView;

class ScreenHintInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindDialogsWindow<ScreenHintView>("ScreenHint");
        Bind<ScreenHintManager>().AtStart();
        Declare<ShowScreenHint, HideScreenHint>();
    }
};

}  // namespace chains

INSTALLER_OF("Game", chains::ScreenHintInstaller)
