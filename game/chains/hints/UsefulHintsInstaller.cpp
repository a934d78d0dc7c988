#include "game/chains/hints/UsefulHintsShow.h"
#include "game/ui/windows/ViewInstallers.h"

namespace chains {

class AntidotUsefulHintAction;
class AxeUsefulHintAction;
class FoodUsefulHintAction;
class FuelUsefulHintAction;
class HealthUsefulHintAction;
class LogUsefulHintAction;
class PickaxeUsefulHintAction;
class UsefulHintsPanelManager;
class UsefulHintsPanelView;
class WaterUsefulHintAction;

class UsefulHintsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<UsefulHintsShow>();
        Bind<UsefulHintsPanelManager>();
        BindWindow<UsefulHintsPanelView>("UsefulHints");
        Bind<FuelUsefulHintAction>();
        Bind<AxeUsefulHintAction>();
        Bind<PickaxeUsefulHintAction>();
        Bind<HealthUsefulHintAction>();
        Bind<WaterUsefulHintAction>();
        Bind<FoodUsefulHintAction>();
        Bind<AntidotUsefulHintAction>();
        Bind<LogUsefulHintAction>();
    }
};

}  // namespace chains

INSTALLER_OF("Game", chains::UsefulHintsInstaller)
