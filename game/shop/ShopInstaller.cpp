#include "game/shop/modern/TimeOfferEnd.h"
#include "game/ui/windows/ViewInstallers.h"

namespace shop {

class BackpackExtender;
class BankButtonsListener;
class BankManager;
class FundedBoxContainer;
class FundedBoxShop;
class FundedBoxWindow;
class FundedBoxWindowManager;
class ItemsPurchaseWithVideoManager;
class ItemsPurchaseWithVideoManagerTransitions;
class LootboxBuyManager;
class LootboxBuyWindow;
class LootboxManager;
class LootboxManagerTransitions;
class LootboxWindow;
class LotteryBoxWindowManager;
class MailIndexer;
class MailManager;
class MainBoxPrizeOpenManager;
class MarketProxy;
class MarketProxyTransitions;
class ResourceCategoryManager;
class SuperboxManagerBase;
class SuperboxManagerBaseTransitions;
class SuperboxReceivePrizeManager;
class SuperboxWindow;
class SuperboxWindowReceivePrize;
class UIBankView;
class UIItemPurchseWithVideoPopup;
class UILotteryBoxWindow;
class UIMainBoxPrizeOpen;

class ShopInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::TimeOfferEnd>();
        Bind<BankManager>();
        Bind<BankButtonsListener>().AtStart();
        BindWindow<UIBankView>("Bank");
        Bind<FundedBoxWindowManager>();
        Bind<FundedBoxContainer>();
        Bind<FundedBoxShop>();
        Bind<LotteryBoxWindowManager>();
        Bind<MainBoxPrizeOpenManager>();
        Bind<SuperboxManagerBase>();
        Bind<SuperboxManagerBaseTransitions>();
        Bind<SuperboxReceivePrizeManager>();
        Bind<LootboxBuyManager>();
        Bind<LootboxManager>();
        Bind<LootboxManagerTransitions>();
        BindWindow<FundedBoxWindow>("FundedBox");
        BindWindow<LootboxWindow>("LootboxWindow");
        BindWindow<LootboxBuyWindow>("LootboxBuyWindow");
        BindWindow<SuperboxWindow>("SuperboxWindow");
        BindWindow<SuperboxWindowReceivePrize>("SuperBoxWindowReceivePrize");
        BindWindow<UILotteryBoxWindow>("LotteryBoxWindow");
        BindWindow<UIMainBoxPrizeOpen>("InfoPanelPrize");
        Bind<MailManager>();
        Bind<MailIndexer>();
        Bind<MarketProxy>();
        Bind<MarketProxyTransitions>();
        Bind<ResourceCategoryManager>();
        Bind<BackpackExtender>();
        Bind<ItemsPurchaseWithVideoManager>();
        Bind<ItemsPurchaseWithVideoManagerTransitions>();
        BindWindow<UIItemPurchseWithVideoPopup>("ItemsPurchaseWithVideoPopup");
    }
};

}  // namespace shop

INSTALLER(shop::ShopInstaller)
