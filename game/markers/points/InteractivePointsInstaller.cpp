#include "game/markers/points/InteractivePointSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace markers {

class InteractivePointFactoryFacade;
class InteractivePointFocusValidation;
class InteractivePointListener;
class InteractivePointLongUnlocks;
class InteractivePointPanel;
class InteractivePointPanelManager;
class InteractivePointsActivationService;
class InteractivePointsData;
class InteractivePointsState;

class InteractivePointsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<InteractivePointButtonClick, InteractiveLongUnlockCompleted, InteractiveTeleportUsed>();
        Bind<InteractivePointsData>();
        Bind<InteractivePointsState>();
        Bind<InteractivePointLongUnlocks>();
        Bind<InteractivePointsActivationService>().AtStart();
        Bind<InteractivePointFactoryFacade>();
        Bind<InteractivePointFocusValidation>();
        Bind<InteractivePointListener>().AtStart();
        BindControllerWindow<InteractivePointPanel>("InteractivePointPanel");
        Bind<InteractivePointPanelManager>();
    }
};

}  // namespace markers

INSTALLER_OF("Game", markers::InteractivePointsInstaller)
