#include "game/actions/body/NoiseHappened.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace creatures {

class NoiseIndicatorManager;
class NoiseIndicatorView;
class NoiseManager;
struct NoiseSettings;
class ShowHintFirstTime;

class NoiseInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<actions::NoiseHappened, AnxietyMax, AnxietyDrop, AnxietyChange>();
        Bind<NoiseSettings>();
        Bind<NoiseManager>().AtStart();
        Bind<NoiseIndicatorManager>();
        BindWindow<NoiseIndicatorView>("NoiseIndicator");
        Bind<ShowHintFirstTime>();
    }
};

}  // namespace creatures

INSTALLER_OF("Game", creatures::NoiseInstaller)
