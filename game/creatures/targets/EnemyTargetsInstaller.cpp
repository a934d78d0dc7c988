/*
 * Declares the signal that announces targets and binds the manager at start, because the manager
 * learns of targets through that signal alone.
 */
#include "engine/scene/Installer.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/creatures/targets/EnemyTargetsManager.h"

namespace creatures {

class EnemyTargetsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<EnemyTargetCreate>();
        Bind<EnemyTargetsManager>().AtStart();
    }
};

}  // namespace creatures

INSTALLER_OF("Game", creatures::EnemyTargetsInstaller)
