#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace markers {

class RoundPointerPanelManager;
class RoundPointerPanelView;

class RoundPointerInstaller final : public ui::SimpleBaseMonoInstaller {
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
