#include "game/offers/idols/CollectIdols.h"
#include "game/offers/idols/IdolResHit.h"
#include "game/offers/idols/RefreshIdols.h"
#include "game/ui/windows/ViewInstallers.h"

namespace offers {

class IdolActivationSystem;
class IdolCollectState;
class IdolCollectSystem;
class IdolDropState;
class IdolOpenService;
class IdolOpenWindow;
class IdolOpenWindowManager;
class IdolSpawnSystem;
class IdolsData;
class IdolsDropsData;
class OnlyWindowsCollector;

class IdolsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<IdolsData>();
        Bind<IdolsDropsData>();
        Declare<CollectIdols, IdolResHit, RefreshIdols>();
        Bind<IdolDropState>();
        Bind<IdolCollectState>();
        Bind<IdolOpenService>();
        Bind<IdolSpawnSystem>().AtStart();
        Bind<IdolActivationSystem>().AtStart();
        Bind<IdolCollectSystem>().AtStart();
        Bind<OnlyWindowsCollector>();
        Bind<IdolOpenWindowManager>();
        BindPerspectiveWindow<IdolOpenWindow>("IdolOpenWindow");
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::IdolsInstaller)
