#include "engine/scene/Installer.h"
#include "game/chains/dormant/InteractableSignals.h"

namespace chains {

class InteractableManager;
class InteractableStarter;
class InteractableStarterData;

class InteractableInterfaceInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<UpdateInterfaceTree, RegisterInteractable, UnregisterInteractable, SelectComponentNow,
                DeselectComponentNow>();
        Bind<InteractableStarterData>();
        Bind<InteractableManager>().AtStart();
        Bind<InteractableStarter>();
    }
};

}  // namespace chains

INSTALLER_OF("Game", chains::InteractableInterfaceInstaller)
