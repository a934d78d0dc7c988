#include "game/money/subscription/ISubscriptionState.h"
#include "game/ui/windows/ViewInstallers.h"

namespace offers {

class DailyDublonsManager;
class DailyDublonsPopUp;
class DailyDublonsSystem;
class OfferSales;
class OnBoardingChainState;
class OnBoardingForChainManager;
class OnBoardingSubscriptionChainService;
class OnBoardingWindow;
class OnBoardingsSettings;
class ProVersionBuyWindowManager;
class ProVersionBuyWindowView;
class SubscriptionDataService;
class SubscriptionRewardSystem;
class SubscriptionService;
class SubscriptionState;
class SubscriptionWindow;
class SubscriptionWindowManager;
class SubscriptionsDataBase;
struct SubscriptionRewardSettings;

class SubscriptionInstaller final : public engine::Installer {  // of the program: the gunfight asks, too
public:
    void InstallBindings() override {
        Declare<money::OnGetProVersion>();
        Bind<SubscriptionsDataBase>();
        Bind<SubscriptionRewardSettings>();
        Bind<SubscriptionState>();
        Bind<SubscriptionDataService>();
    }
};

// What sells subscriptions, in the menu and in the game.
class SubscriptionLocalInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<OfferSales>();
        Bind<SubscriptionService>();
        Bind<ProVersionBuyWindowManager>();
        BindInterfaceWindow<ProVersionBuyWindowView>("ProVersionWindow");
    }
};

class UiSubscriptionInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<OnBoardingForChainManager>();
        BindInterfaceWindow<OnBoardingWindow>("OnBoardingWindow");
        Bind<SubscriptionWindowManager>();
        BindInterfaceWindow<SubscriptionWindow>("SubscriptionWindow");
        Bind<OnBoardingsSettings>();
        Bind<OnBoardingChainState>();
        Bind<OnBoardingSubscriptionChainService>();
    }
};

class SubscriptionLocalGameInstaller final : public engine::Installer {
public:
    void InstallBindings() override { Bind<SubscriptionRewardSystem>(); }
};

class DailyDublonsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<DailyDublonsSystem>();
        Bind<DailyDublonsManager>();
        BindWindow<DailyDublonsPopUp>("DailyDublonsPopUp");
    }
};

}  // namespace offers

INSTALLER(offers::SubscriptionInstaller)
INSTALLER(offers::SubscriptionLocalInstaller)
INSTALLER_OF("Map", offers::UiSubscriptionInstaller)
INSTALLER_OF("Game", offers::SubscriptionLocalGameInstaller)
INSTALLER_OF("Game", offers::DailyDublonsInstaller)
