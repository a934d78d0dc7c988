#include "engine/scene/Installer.h"
#include "game/offers/perks/PerkCardComponent.h"
#include "game/offers/perks/PerksManager.h"

namespace offers {

class PerksData;
class PerksSaver;

class PerksInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<PerksData>();
        Bind<PerksManager>();
        Bind<PerksSaver>();
        Declare<PerkAddSignal, PerkResHit>();
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::PerksInstaller)
