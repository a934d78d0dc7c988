#include "engine/scene/Installer.h"

namespace building {

class GhostBuildSaveService;
class GhostBuildSystem;
class LocationGhostBuildState;

class GhostBuildInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<GhostBuildSaveService>();
        Bind<GhostBuildSystem>().AtStart();
        Bind<LocationGhostBuildState>();
    }
};

}  // namespace building

INSTALLER_OF("Game", building::GhostBuildInstaller)
