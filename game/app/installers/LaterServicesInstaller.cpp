#include "game/app/installers/LaterServicesInstaller.h"

#include "engine/scene/ComponentType.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace offers {
class OnBoardingSubscriptionChainService;
class TimeOfferSet;
class TimeOfferStates;
}  // namespace offers
namespace shop {
class RubricsState;
}  // namespace shop

namespace app {

void LaterServicesInstaller::InstallBindings() {
    Bind<ads::AttributionAnalyticsController>();
    Bind<offers::OnBoardingSubscriptionChainService>();
    Bind<offers::TimeOfferSet>();
    Bind<offers::TimeOfferStates>();
    Bind<shop::RubricsState>();
}

}  // namespace app

INSTALLER(app::LaterServicesInstaller)
