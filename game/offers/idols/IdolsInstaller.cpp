#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "game/offers/idols/CollectIdols.h"
#include "game/offers/idols/IdolCollectState.h"
#include "game/offers/idols/IdolResHit.h"
#include "game/offers/idols/RefreshIdols.h"

namespace offers {

class IdolCollectSystem;

class IdolsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<CollectIdols, IdolResHit, RefreshIdols>();
        Bind<IdolCollectState>();
        Bind<IdolCollectSystem>().AtStart();
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::IdolsInstaller)
STAND_IN(offers::IdolCollectState)
