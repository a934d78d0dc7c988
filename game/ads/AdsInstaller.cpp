#include "game/ads/adverts/TestAdvSwitch.h"
#include "game/ui/windows/ViewInstallers.h"

namespace ads {

class AdvertiseShow;
class AdvertiseShowTransitions;
class AnalyticsFirstPurchase;
class AttributionAnalyticsController;
class InterstitialShow;
class UIVideoUnavailablePopup;
class VideoUnavailablePopup;

class AdsInstaller final : public ui::SimpleBaseMonoInstaller {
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
