#include "game/app/installers/ViewInstallers.h"

namespace offers {

class TimeOfferAddSystem;
class TimeOfferSettingsData;
class TimeOfferShowTimeSystem;

class TimeOfferInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<TimeOfferSettingsData>();
        Bind<TimeOfferAddSystem>().AtStart();
        Bind<TimeOfferShowTimeSystem>().AtStart();
    }
};

}  // namespace offers

INSTALLER_OF("Game", offers::TimeOfferInstaller)
