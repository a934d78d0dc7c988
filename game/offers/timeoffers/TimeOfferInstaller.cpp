#include "game/ui/windows/ViewInstallers.h"

namespace offers {

class TimeOfferAddSystem;
class TimeOfferIconManager;
class TimeOfferIconView;
class TimeOfferManager;
class TimeOfferPurchaseService;
class TimeOfferSet;
class TimeOfferSettingsData;
class TimeOfferShowTimeSystem;
class TimeOfferStates;
class TimeOfferWindow;

class TimeOfferInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<TimeOfferSettingsData>();
        Bind<TimeOfferStates>();
        Bind<TimeOfferSet>();
        Bind<TimeOfferPurchaseService>();
        Bind<TimeOfferAddSystem>().AtStart();
        Bind<TimeOfferShowTimeSystem>().AtStart();
        Bind<TimeOfferManager>();
        BindWindow<TimeOfferWindow>("TimeOfferWindow");
        Bind<TimeOfferIconManager>();
        BindWindow<TimeOfferIconView>("TimeOfferIconView");
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::TimeOfferInstaller)
