/*
 * Declares the signal for opening a bag and binds the window manager and the bags manager under
 * Game.
 */
#include "game/items/bags/OpenBag.h"
#include "game/ui/windows/ViewInstallers.h"

namespace items {

class BagWindowManager;
class BagsManager;

class BagsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<OpenBag>();
        Bind<BagWindowManager>();
        Bind<BagsManager>();
    }
};

}  // namespace items

INSTALLER_OF("Game", items::BagsInstaller)
