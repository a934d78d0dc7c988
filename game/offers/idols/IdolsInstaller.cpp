#include "engine/scene/Installer.h"
#include "game/offers/idols/IdolResHit.h"

namespace offers {

class IdolsInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Declare<IdolResHit>(); }
};

}  // namespace offers

INSTALLER_OF("Game", offers::IdolsInstaller)
