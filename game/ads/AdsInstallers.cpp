#include "game/ads/AdsInstallers.h"

#include "engine/scene/ComponentType.h"

namespace framework {
class CrashHandler;
}

namespace ads {

class AdvertiseManager;
class AnalyticsManager;
class ConsentProxy;

void AnalyticsInstaller::InstallBindings() { Bind<AnalyticsManager>().AtStart(); }
void ConsentInstaller::InstallBindings() { Bind<ConsentProxy>(); }
void AdvertiseServicesInstaller::InstallBindings() {
    Bind<framework::CrashHandler>().AtStart();
    Bind<AdvertiseManager>();
}

}  // namespace ads

INSTALLER(ads::AnalyticsInstaller)
INSTALLER(ads::ConsentInstaller)
INSTALLER(ads::AdvertiseServicesInstaller)
