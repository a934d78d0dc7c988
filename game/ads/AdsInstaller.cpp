/*
 * Registers the classes around adverts, and the window for a missing video, with the container.
 * They are only declared here, which is enough to bind them, so a change in their headers does not
 * touch this code.
 */
#include "game/ads/adverts/TestAdvSwitch.h"
#include "game/ui/windows/ViewInstallers.h"

namespace offers {
class UIVideoUnavailablePopup;
class VideoUnavailablePopup;
}  // namespace offers

namespace ads {

class AdvertiseShow;
class AdvertiseShowTransitions;
class AnalyticsFirstPurchase;
class AttributionAnalyticsController;
class InterstitialShow;

class AdsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        // A signal type, so it is declared and not bound like the classes below.
        Declare<app::TestAdvSwitch>();
        Bind<InterstitialShow>();
        Bind<offers::VideoUnavailablePopup>();
        Bind<AdvertiseShow>();
        Bind<AdvertiseShowTransitions>();
        BindWindow<offers::UIVideoUnavailablePopup>("VideoUnavailablePopup");
        Bind<AnalyticsFirstPurchase>();
        Bind<AttributionAnalyticsController>();
    }
};

}  // namespace ads

INSTALLER(ads::AdsInstaller)
