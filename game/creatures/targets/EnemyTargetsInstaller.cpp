#include "engine/scene/Installer.h"
#include "game/creatures/targets/EnemyTargets.h"

namespace creatures {

class EnemyTargetsInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Declare<EnemyTargetCreate>(); }
};

}  // namespace creatures

INSTALLER_OF("Game", creatures::EnemyTargetsInstaller)
