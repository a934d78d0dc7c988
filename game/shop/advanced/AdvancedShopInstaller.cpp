#include "game/ui/windows/ViewInstallers.h"

namespace offers {
class ShopSubscriptionWindowManager;
class ShopSubscriptionWindowView;
}  // namespace offers

namespace shop {

class AdvancedShopBuyer;
class AdvancedShopCraftPanelManager;
class AdvancedShopCraftPanelView;
class AdvancedShopData;
class AdvancedShopHelper;
class AdvancedShopIdolBuyer;
class AdvancedShopLootBoxesBuyer;
class AdvancedShopMailPanelManager;
class AdvancedShopMailPanelView;
class AdvancedShopManager;
class AdvancedShopPanelManager;
class AdvancedShopPurchasePopupManager;
class AdvancedShopPurchasePopupView;
class AdvancedShopTopOfferData;
class BankDoor;
class CurrencyPayoutService;
class CurrencyRewardService;
class CycledShopData;
class FreePayoutService;
class FundedBoxPayoutService;
class FundedBoxRewardService;
class GlobalShopUpdateTimer;
class IdolRewardService;
class InAppPayoutService;
class InGameShopData;
class ItemsPackRewardService;
class LootBoxRewardService;
class MailTaker;
class PayoutFactoryFacade;
class ProductFabric;
class PurchaseService;
class RotaryShopUpdateTimer;
class RubricsState;
class SlotFabric;
class SlotsSate;
class TimeOfferRewardService;
class VerticalShopData;
class VerticalShopOffersPanelManager;
class VerticalShopPanelManager;
class VideoPayoutService;

class AdvancedShopInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        InstallWorker();
        InstallWindows();
        InstallTables();
        InstallPaying();
        InstallGiving();
        InstallShelves();
    }

private:
    void InstallWorker() {
        Bind<AdvancedShopManager>();
        Bind<AdvancedShopBuyer>();
        Bind<AdvancedShopHelper>();
        Bind<AdvancedShopLootBoxesBuyer>();
        Bind<AdvancedShopIdolBuyer>();
        Bind<AdvancedShopPanelManager>();
    }
    void InstallWindows() {
        Bind<MailTaker>();
        Bind<AdvancedShopMailPanelManager>();
        BindWindow<AdvancedShopMailPanelView>("Mail");
        Bind<AdvancedShopPurchasePopupManager>();
        BindWindow<AdvancedShopPurchasePopupView>("AdvancedShopPurchasePopup");
        Bind<AdvancedShopCraftPanelManager>();
        BindWindow<AdvancedShopCraftPanelView>("AdvancedShopCraftPanel");
        Bind<VerticalShopPanelManager>();
        Bind<VerticalShopOffersPanelManager>();
        Bind<BankDoor>();
        Bind<offers::ShopSubscriptionWindowManager>();
        BindWindow<offers::ShopSubscriptionWindowView>("ShopSubscriptionWindow");
    }
    void InstallTables() {
        Bind<AdvancedShopData>();
        Bind<AdvancedShopTopOfferData>();
        Bind<VerticalShopData>();
        Bind<InGameShopData>();
        Bind<CycledShopData>();
    }
    void InstallPaying() {
        Bind<SlotsSate>();
        Bind<CurrencyPayoutService>();
        Bind<FreePayoutService>();
        Bind<VideoPayoutService>();
        Bind<InAppPayoutService>();
        Bind<FundedBoxPayoutService>();
        Bind<PayoutFactoryFacade>();
    }
    void InstallGiving() {
        Bind<CurrencyRewardService>();
        Bind<ItemsPackRewardService>();
        Bind<LootBoxRewardService>();
        Bind<FundedBoxRewardService>();
        Bind<IdolRewardService>();
        Bind<TimeOfferRewardService>();
        Bind<ProductFabric>();
    }
    void InstallShelves() {
        Bind<SlotFabric>();
        Bind<GlobalShopUpdateTimer>();
        Bind<RotaryShopUpdateTimer>();
        Bind<RubricsState>().AtStart();  // it listens before the timers begin
        Bind<PurchaseService>();
    }
};

}  // namespace shop

INSTALLER_OF("Game", shop::AdvancedShopInstaller)
