#include "engine/scene/Installer.h"
#include "game/loot/nodes/ResHitSignals.h"

namespace loot {

class TreasureReceiver;
class TreasuresCollector;
class TreasuresCreator;

class TreasuresInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<TreasureResHit>();
        Bind<TreasuresCreator>();
        Bind<TreasuresCollector>();
        Bind<TreasureReceiver>();
    }
};

}  // namespace loot

INSTALLER_OF("Game", loot::TreasuresInstaller)
