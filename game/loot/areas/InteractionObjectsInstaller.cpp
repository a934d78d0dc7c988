#include "game/app/installers/ViewInstallers.h"
#include "game/loot/areas/InteractionSignals.h"

namespace loot {

class InteractionManager;
class InteractionObjectsModel;
class SomebodyGiveYouItemManager;
class UIUnknownContainer;

class InteractionObjectsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<InteractionSignal, InteractionEnable>();
        Bind<InteractionObjectsModel>();
        Bind<InteractionManager>().AtStart();
        BindWindow<UIUnknownContainer>("ItemTrade");
        Bind<SomebodyGiveYouItemManager>();
    }
};

}  // namespace loot

INSTALLER_OF("Game", loot::InteractionObjectsInstaller)
