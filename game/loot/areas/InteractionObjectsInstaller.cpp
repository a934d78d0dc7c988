#include "engine/scene/Installer.h"
#include "game/loot/areas/InteractionSignals.h"

namespace loot {

class InteractionManager;
class InteractionObjectsModel;

class InteractionObjectsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<InteractionSignal, InteractionEnable>();
        Bind<InteractionObjectsModel>();
        Bind<InteractionManager>().AtStart();
    }
};

}  // namespace loot

INSTALLER_OF("Game", loot::InteractionObjectsInstaller)
