#include "engine/scene/Installer.h"
#include "game/loot/nodes/ResHitSignals.h"

namespace loot {

class NodeSigns;

class LocationResourcesInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<AbstractResHit, ResHit, FreeResHit>();
        Bind<NodeSigns>();
    }
};

}  // namespace loot

INSTALLER_OF("Game", loot::LocationResourcesInstaller)
