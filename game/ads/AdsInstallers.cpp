/*
 * Binds the analytics, consent and advert services in three separate installers, so that each
 * group can be installed without the others. The bound classes are only declared here.
 */
#include "game/ads/AdsInstallers.h"

#include "engine/scene/ComponentType.h"

namespace framework {
class CrashHandler;
}

namespace ads {

class AdvertiseManager;
class AnalyticsController;
class AnalyticsManager;
class ConsentProxy;
class DeviceConsentManager;
class MediationController;
class MediationListener;
struct MediationSettings;

void AnalyticsInstaller::InstallBindings() { Bind<AnalyticsManager>().AtStart(); }
// The comma works from left to right, so ConsentProxy is bound before DeviceConsentManager.
void ConsentInstaller::InstallBindings() { Bind<ConsentProxy>(), Bind<DeviceConsentManager>(); }
void AdvertiseServicesInstaller::InstallBindings() {
    Bind<framework::CrashHandler>().AtStart();
    Bind<MediationSettings>();
    Bind<AdvertiseManager>().AtStart();
    Bind<MediationController>().Unnamed();
    Bind<AnalyticsController>();
    Bind<MediationListener>();
}

}  // namespace ads

INSTALLER(ads::AnalyticsInstaller)
INSTALLER(ads::ConsentInstaller)
INSTALLER(ads::AdvertiseServicesInstaller)
