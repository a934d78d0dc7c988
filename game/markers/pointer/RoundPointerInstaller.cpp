#include "game/app/installers/ViewInstallers.h"
#include "game/markers/pointer/RoundPointerSignals.h"

namespace markers {

class RoundPointerPanelManager;
class RoundPointerPanelView;

class RoundPointerInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<RoundPointerShow, RoundPointerHide, RoundPointerFollow, RoundPointerFollowWithClick,
                RoundPointerStopFollow>();
        BindWindow<RoundPointerPanelView>("RoundPointer");
        Bind<RoundPointerPanelManager>().AtStart();
    }
};

}  // namespace markers

INSTALLER_OF("Game", markers::RoundPointerInstaller)
