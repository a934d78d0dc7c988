#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "game/enemies/turrets/TurretManager.h"

namespace enemies {

class TurretInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<TurretManager>(); }
};

}  // namespace enemies

STAND_IN(enemies::TurretManager)
INSTALLER_OF("Game", enemies::TurretInstaller)
