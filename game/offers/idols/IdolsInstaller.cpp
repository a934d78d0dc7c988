#include "engine/container/Service.h"
#include "engine/scene/Installer.h"
#include "game/offers/idols/IdolCollectState.h"
#include "game/offers/idols/IdolResHit.h"
#include "game/offers/idols/RefreshIdols.h"

namespace offers {

class IdolsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<IdolResHit, RefreshIdols>();
        Bind<IdolCollectState>();
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::IdolsInstaller)
STAND_IN(offers::IdolCollectState)
