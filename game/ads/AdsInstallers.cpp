#include "game/ads/AdsInstallers.h"

#include "engine/scene/ComponentType.h"

namespace ads {

class AdvertiseManager;
class AnalyticsManager;
class ConsentProxy;

void AnalyticsInstaller::InstallBindings() { Bind<AnalyticsManager>().AtStart(); }
void ConsentInstaller::InstallBindings() { Bind<ConsentProxy>(); }
void AdvertiseServicesInstaller::InstallBindings() { Bind<AdvertiseManager>(); }

}  // namespace ads

INSTALLER(ads::AnalyticsInstaller)
INSTALLER(ads::ConsentInstaller)
INSTALLER(ads::AdvertiseServicesInstaller)
