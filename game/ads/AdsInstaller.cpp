#include "game/ads/adverts/TestAdvSwitch.h"
#include "game/app/installers/ViewInstallers.h"

namespace ads {

class AdvertiseShow;
class AdvertiseShowTransitions;
class AnalyticsFirstPurchase;
class AttributionAnalyticsController;
class InterstitialShow;
class UIVideoUnavailablePopup;
class VideoUnavailablePopup;

class AdsInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::TestAdvSwitch>();
        Bind<InterstitialShow>();
        Bind<VideoUnavailablePopup>();
        Bind<AdvertiseShow>();
        Bind<AdvertiseShowTransitions>();
        BindWindow<UIVideoUnavailablePopup>("VideoUnavailablePopup");
        Bind<AnalyticsFirstPurchase>();
        Bind<AttributionAnalyticsController>();
    }
};

}  // namespace ads

INSTALLER(ads::AdsInstaller)
