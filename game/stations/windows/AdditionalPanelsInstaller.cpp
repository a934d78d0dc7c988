/*
 * Binds the shop button panel's manager and its view, the latter under the name "ShopButtonPanel",
 * for the "Game" installer.
 */
#include "game/ui/windows/ViewInstallers.h"

namespace stations {

class ShopButtonPanelManager;
class ShopButtonPanelView;

class AdditionalPanelsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<ShopButtonPanelManager>();
        BindWindow<ShopButtonPanelView>("ShopButtonPanel");
    }
};

}  // namespace stations

INSTALLER_OF("Game", stations::AdditionalPanelsInstaller)
