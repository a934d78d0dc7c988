#include "game/app/installers/LaterServicesInstaller.h"

#include "engine/scene/ComponentType.h"

namespace ads {
class AttributionAnalyticsController;
}
namespace offers {
class TimeOfferPurchaseService;
class TimeOfferSet;
class TimeOfferStates;
}  // namespace offers

namespace app {

void LaterServicesInstaller::InstallBindings() {
    Bind<ads::AttributionAnalyticsController>();
    Bind<offers::TimeOfferPurchaseService>();
    Bind<offers::TimeOfferSet>();
    Bind<offers::TimeOfferStates>();
}

}  // namespace app

INSTALLER(app::LaterServicesInstaller)
