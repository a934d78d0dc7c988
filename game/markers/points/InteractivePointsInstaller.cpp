#include "engine/scene/Installer.h"
#include "game/markers/points/InteractivePointSignals.h"

namespace markers {

class InteractivePointLongUnlockSaveService;
class InteractivePointsActivationService;
class InteractivePointsData;
class InteractivePointsSaveService;

class InteractivePointsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<InteractivePointsData>();
        Bind<InteractivePointsActivationService>();
        Bind<InteractivePointsSaveService>();
        Bind<InteractivePointLongUnlockSaveService>();
        Declare<InteractivePointCreated, InteractivePointButtonClick, InteractiveLongUnlockCompleted,
                InteractivePointLookTargetCreated, InteractiveTeleportUsed>();
    }
};

}  // namespace markers

INSTALLER_OF("Game", markers::InteractivePointsInstaller)
