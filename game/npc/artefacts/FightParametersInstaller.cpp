/*
 * Registers for "Game" the services around artefacts and the player's fight figures, along with
 * the signal that tells of their change. Forward declarations are enough to bind the services, so
 * their headers are not needed here.
 */
#include "game/app/installers/ViewInstallers.h"
#include "game/npc/artefacts/IPlayerParameters.h"

namespace npc {

class ArtefactContainerManager;
class ArtefactCostsDataService;
class ArtefactRaiseData;
class ArtefactShowerManager;
class BuyDefineManager;
class FightParameters;
class GetSummaryInfo;
class PlayerParametersManager;
class RepairArtefactManager;

class FightParametersInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<PlayerParametersRefresh>();
        // The one service here that is bound with AtStart; the others are bound without it.
        Bind<PlayerParametersManager>().AtStart();
        Bind<ArtefactContainerManager>();
        Bind<ArtefactShowerManager>();
        Bind<GetSummaryInfo>();
        Bind<ArtefactCostsDataService>();
        Bind<FightParameters>();
        Bind<ArtefactRaiseData>();
        Bind<BuyDefineManager>();
        Bind<RepairArtefactManager>();
    }
};

}  // namespace npc

INSTALLER_OF("Game", npc::FightParametersInstaller)
