#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "game/enemies/turrets/TurretData.h"

namespace enemies {

class TurretManager;
struct TurretSettings;

class TurretInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<TurretData>();
        Bind<TurretManager>().AtStart();
        Bind<TurretSettings>();
    }
};

}  // namespace enemies

SERVICE(enemies::TurretData)
INSTALLER_OF("Game", enemies::TurretInstaller)
