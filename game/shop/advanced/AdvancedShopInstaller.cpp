#include "game/app/installers/ViewInstallers.h"

namespace shop {

class AdvancedShopCraftPanelManager;
class AdvancedShopMailPanelManager;
class AdvancedShopMailPanelView;
class AdvancedShopPurchasePopupManager;
class AdvancedShopPurchasePopupView;

class AdvancedShopInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<AdvancedShopMailPanelManager>();
        BindWindow<AdvancedShopMailPanelView>("Mail");
        Bind<AdvancedShopPurchasePopupManager>();
        BindWindow<AdvancedShopPurchasePopupView>("AdvancedShopPurchasePopup");
        Bind<AdvancedShopCraftPanelManager>();
    }
};

}  // namespace shop

INSTALLER_OF("Game", shop::AdvancedShopInstaller)
