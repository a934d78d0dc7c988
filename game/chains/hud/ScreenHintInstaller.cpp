#include "game/chains/hud/ScreenHintSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace chains {

class ScreenHintManager;
class ScreenHintView;

class ScreenHintInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        BindControllerWindow<ScreenHintView>("ScreenHint");
        Bind<ScreenHintManager>().AtStart();
        Declare<ShowScreenHint, HideScreenHint>();
    }
};

}  // namespace chains

INSTALLER_OF("Game", chains::ScreenHintInstaller)
