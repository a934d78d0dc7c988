#include "game/app/installers/LaterServicesInstaller.h"

#include "engine/scene/ComponentType.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace npc {
class ArtefactsFromTables;
}
namespace offers {
class OnBoardingSubscriptionChainService;
class SubscriptionState;
}  // namespace offers

namespace app {

void LaterServicesInstaller::InstallBindings() {
    Bind<ads::AttributionAnalyticsController>();
    Bind<npc::ArtefactsFromTables>();
    Bind<offers::OnBoardingSubscriptionChainService>();
    Bind<offers::SubscriptionState>();
}

}  // namespace app

INSTALLER(app::LaterServicesInstaller)
