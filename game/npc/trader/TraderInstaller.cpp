#include "game/ui/windows/ViewInstallers.h"

namespace npc {

class ArtefactPayment;
class ArtefactsPopupManager;
class ArtefactsPopupView;
class ArtefactsRerollWindowManager;
class ArtefactsRerollWindowView;
class InventoryForTraderManager;
class TraderPanelManager2;
class TraderPanelView2;
class TraderServicesManager;
class UIInventoryPanelForShop;
class UITraderView;

class TraderInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        constexpr int onceTheSaveIsRead = 110;
        Bind<TraderPanelManager2>();
        BindWindow<UITraderView>("TraderShop2");
        Bind<InventoryForTraderManager>();
        BindWindow<UIInventoryPanelForShop>("InventoryForTrader");
        Bind<TraderServicesManager>().AtStart().Order(onceTheSaveIsRead);
        BindWindow<TraderPanelView2>("TraderServices");

        Bind<ArtefactPayment>();
        Bind<ArtefactsPopupManager>();
        BindWindow<ArtefactsPopupView>("ArtefactsPopup");
        Bind<ArtefactsRerollWindowManager>();
        BindWindow<ArtefactsRerollWindowView>("RerollArtefact");
    }
};

}  // namespace npc

INSTALLER_OF("Game", npc::TraderInstaller)
