#include "engine/scene/ComponentType.h"
#include "game/actions/aim/InteractionAimState.h"
#include "game/ui/windows/ViewInstallers.h"

namespace actions {

class InteractionAimManager;
class InteractionAimPanelManager;
class InteractionAimPanelView;

class InteractionAimInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<InteractionAimChanged>();
        BindControllerWindow<InteractionAimPanelView>("InteractionAim");
        Bind<InteractionAimPanelManager>();
        Bind<InteractionAimManager>().AtStart();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::InteractionAimInstaller)
