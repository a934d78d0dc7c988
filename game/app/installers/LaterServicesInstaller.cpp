#include "game/app/installers/LaterServicesInstaller.h"

#include "engine/scene/ComponentType.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace building {
class NewBuildData;
}
namespace npc {
class ArtefactsFromTables;
}
namespace offers {
class OnBoardingSubscriptionChainService;
class SubscriptionState;
}  // namespace offers
namespace world {
class GlobalMapButtonConditionVisible;
class RecallButtonManager;
class RecallManager;
class RecallSettings;
}  // namespace world
namespace worldmap {
}  // namespace worldmap

namespace app {

void LaterServicesInstaller::InstallBindings() {
    Bind<ads::AttributionAnalyticsController>();
    Bind<npc::ArtefactsFromTables>();
    Bind<offers::OnBoardingSubscriptionChainService>();
    Bind<offers::SubscriptionState>();
}

void LaterGameServicesInstaller::InstallBindings() {
    Bind<building::NewBuildData>();
    Bind<world::GlobalMapButtonConditionVisible>();
    Bind<world::RecallButtonManager>();
    Bind<world::RecallManager>();
    Bind<world::RecallSettings>();
}

}  // namespace app

INSTALLER(app::LaterServicesInstaller)
INSTALLER(app::LaterGameServicesInstaller)
