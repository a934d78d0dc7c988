/*
 * Binds the services and tables for artefacts, fight parameters and their costs in the "Game"
 * installer, and declares the signal that tells of changed equipment. Forward declarations are
 * enough here, so this source needs none of the services' headers.
 */
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/ui/windows/ViewInstallers.h"

namespace npc {
class BuyDefineManager;
class RepairArtefactManager;
}  // namespace npc

namespace items {

class ArtefactContainerManager;
class ArtefactCostsDataService;
class ArtefactRaiseData;
class ArtefactShowerManager;
class FightParameters;
class GetSummaryInfo;
class PlayerParametersManager;

class FightParametersInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<PlayerParametersRefresh>();
        // The only binding marked AtStart; the others carry no such mark.
        Bind<PlayerParametersManager>().AtStart();
        Bind<ArtefactContainerManager>();
        Bind<ArtefactShowerManager>();
        Bind<GetSummaryInfo>();
        Bind<ArtefactCostsDataService>();
        Bind<FightParameters>();
        Bind<ArtefactRaiseData>();
        Bind<npc::BuyDefineManager>();
        Bind<npc::RepairArtefactManager>();
    }
};

}  // namespace items

INSTALLER_OF("Game", items::FightParametersInstaller)
