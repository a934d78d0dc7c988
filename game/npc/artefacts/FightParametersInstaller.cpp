#include "engine/scene/Installer.h"
#include "game/npc/artefacts/IPlayerParameters.h"

namespace npc {

class ArtefactContainerManager;
class ArtefactRaiseData;
class PlayerParametersManager;

class FightParametersInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<PlayerParametersManager>();
        Declare<PlayerParametersRefresh>();
        Bind<ArtefactContainerManager>();
        Bind<ArtefactRaiseData>();
    }
};

}  // namespace npc

INSTALLER_OF("Game", npc::FightParametersInstaller)
