#include "game/app/installers/ViewInstallers.h"

namespace shop {

class AdvancedShopBuyer;
class AdvancedShopCraftPanelManager;
class AdvancedShopHelper;
class AdvancedShopIdolBuyer;
class AdvancedShopMailPanelManager;
class AdvancedShopMailPanelView;
class AdvancedShopManager;
class AdvancedShopPurchasePopupManager;
class AdvancedShopPurchasePopupView;

class AdvancedShopInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        InstallWorker();
        Bind<AdvancedShopMailPanelManager>();
        BindWindow<AdvancedShopMailPanelView>("Mail");
        Bind<AdvancedShopPurchasePopupManager>();
        BindWindow<AdvancedShopPurchasePopupView>("AdvancedShopPurchasePopup");
        Bind<AdvancedShopCraftPanelManager>();
    }

private:
    void InstallWorker() {
        Bind<AdvancedShopManager>();
        Bind<AdvancedShopBuyer>();
        Bind<AdvancedShopHelper>();
        Bind<AdvancedShopIdolBuyer>();
    }
};

}  // namespace shop

INSTALLER_OF("Game", shop::AdvancedShopInstaller)
