#include "game/app/installers/LaterServicesInstaller.h"

#include "engine/scene/ComponentType.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace offers {
class OnBoardingSubscriptionChainService;
class SubscriptionState;
class TimeOfferSet;
class TimeOfferStates;
}  // namespace offers
namespace quests {
class CheckAndAddFreeResources;
}
namespace shop {
class AdvancedShopBuyer;
class IAPsDataBase;
class RubricsState;
}  // namespace shop

namespace app {

void LaterServicesInstaller::InstallBindings() {
    Bind<ads::AttributionAnalyticsController>();
    Bind<offers::OnBoardingSubscriptionChainService>();
    Bind<offers::SubscriptionState>();
    Bind<offers::TimeOfferSet>();
    Bind<offers::TimeOfferStates>();
    Bind<quests::CheckAndAddFreeResources>();
    Bind<shop::AdvancedShopBuyer>();
    Bind<shop::IAPsDataBase>();
    Bind<shop::RubricsState>();
}

}  // namespace app

INSTALLER(app::LaterServicesInstaller)
