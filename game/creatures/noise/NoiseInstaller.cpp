#include "game/app/installers/ViewInstallers.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/noise/NoiseHappened.h"

namespace creatures {

class NoiseIndicatorManager;
class NoiseIndicatorView;
class NoiseManager;
struct NoiseSettings;
class ShowHintFirstTime;

class NoiseInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<NoiseHappened, AnxietyMax, AnxietyDrop, AnxietyChange>();
        Bind<NoiseSettings>();
        Bind<NoiseManager>().AtStart();
        Bind<NoiseIndicatorManager>();
        BindWindow<NoiseIndicatorView>("NoiseIndicator");
        Bind<ShowHintFirstTime>();
    }
};

}  // namespace creatures

INSTALLER_OF("Game", creatures::NoiseInstaller)
