#include "engine/scene/Installer.h"
#include "game/building/ghosts/GhostBuild.h"

namespace building {

class GhostBuildActivationService;
class GhostBuildActivationSystem;
class GhostBuildSaveService;
class GhostBuildSystem;
class LocationGhostBuildState;

class GhostBuildInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<GhostBuildSaveService>();
        Bind<GhostBuildActivationService>();
        Bind<GhostBuildActivationSystem>().AtStart();
        Bind<GhostBuildSystem>().AtStart();
        Bind<LocationGhostBuildState>();
    }
};

}  // namespace building

COMPONENT(building::GhostBuild)
INSTALLER_OF("Game", building::GhostBuildInstaller)
