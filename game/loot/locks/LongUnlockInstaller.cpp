#include "engine/scene/Installer.h"

namespace loot {

class LongUnlockManager;

class LongUnlockInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<LongUnlockManager>(); }
};

}  // namespace loot

INSTALLER_OF("Game", loot::LongUnlockInstaller)
