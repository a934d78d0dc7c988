#include "engine/scene/Installer.h"

namespace loot {

class AirdropManager;

class AirdropInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<AirdropManager>(); }
};

}  // namespace loot

INSTALLER_OF("Game", loot::AirdropInstaller)
