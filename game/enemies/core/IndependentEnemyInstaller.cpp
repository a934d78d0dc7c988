#include "engine/scene/Installer.h"
#include "game/enemies/core/IndependentEnemySignals.h"

namespace enemies {

class IndependentEnemyFabric;

class IndependentEnemyInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<IndependentEnemyDyed, IndependentEnemyDespawned, HitIndependentEnemyPart>();
        Bind<IndependentEnemyFabric>();
    }
};

}  // namespace enemies

INSTALLER_OF("Game", enemies::IndependentEnemyInstaller)
