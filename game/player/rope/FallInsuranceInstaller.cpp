#include "engine/scene/Installer.h"

namespace player {

class FallInsuranceSystem;

class FallInsuranceInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<FallInsuranceSystem>(); }
};

}  // namespace player

INSTALLER_OF("Game", player::FallInsuranceInstaller)
