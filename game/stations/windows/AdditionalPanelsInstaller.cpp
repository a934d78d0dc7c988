#include "game/app/installers/ViewInstallers.h"

namespace stations {

class ShopButtonPanelManager;
class ShopButtonPanelView;

class AdditionalPanelsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<ShopButtonPanelManager>();
        BindWindow<ShopButtonPanelView>("ShopButtonPanel");
    }
};

}  // namespace stations

INSTALLER_OF("Game", stations::AdditionalPanelsInstaller)
