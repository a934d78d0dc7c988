#include "game/app/installers/ViewInstallers.h"
#include "game/items/bags/OpenBag.h"

namespace items {

class BagWindowManager;
class BagsManager;

class BagsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<OpenBag>();
        Bind<BagWindowManager>();
        Bind<BagsManager>();
    }
};

}  // namespace items

INSTALLER_OF("Game", items::BagsInstaller)
