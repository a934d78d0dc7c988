#include "engine/scene/Installer.h"

namespace player {

class ClosestBuildService;
class FallInsuranceRope;
class FallInsuranceSystem;

class FallInsuranceInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        BindNew<FallInsuranceRope>();
        Bind<ClosestBuildService>();
        Bind<FallInsuranceSystem>();
    }
};

}  // namespace player

INSTALLER_OF("Game", player::FallInsuranceInstaller)
