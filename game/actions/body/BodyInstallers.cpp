#include "engine/scene/ComponentType.h"
#include "game/actions/body/BodySignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace actions {

class SprintManager;
class StealthButtonManager;
class StealthButtonView;
class StealthManager;
struct SprintSettings;

class SprintInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<ToggleSprintSignal>();
        Bind<SprintSettings>();
        Bind<SprintManager>();
    }
};

class StealthInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<StealthEnable>();
        Bind<StealthManager>();
        BindControllerWindow<StealthButtonView>("StealthButton");
        Bind<StealthButtonManager>();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::SprintInstaller)
INSTALLER_OF("Game", actions::StealthInstaller)
