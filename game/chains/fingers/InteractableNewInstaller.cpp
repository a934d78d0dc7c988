#include "engine/scene/Installer.h"

namespace chains::fingers {

class FingersData;
class InteractableFingersManager;

class InteractableNewInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<FingersData>();
        Bind<InteractableFingersManager>().AtStart();
    }
};

}  // namespace chains::fingers

INSTALLER_OF("Game", chains::fingers::InteractableNewInstaller)
