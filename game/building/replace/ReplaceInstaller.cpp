#include "engine/container/Service.h"
#include "game/building/replace/ReplacePanelManager.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace building {

class CancelSharkAttackWhenReplaceOrBuild;
class ReplaceManager;

class ReplaceInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<replace::Choose, replace::Init, replace::Craft, replace::Remove, replace::Reset, replace::Rotate,
                replace::RotateStep, replace::Highlight, replace::Replace>();
        BindControllerWindow<ReplacePanelView>("ReplacePanel");
        Bind<ReplaceManager>().AtStart();
        Bind<ReplacePanelManager>();
        Bind<ReplacePanelManagerTransitions>();
        Bind<CancelSharkAttackWhenReplaceOrBuild>().AtStart();
        Bind<ReplaceSignals>().AtStart();  // its flag follows from the first signal on
    }
};

}  // namespace building

INSTALLER_OF("Game", building::ReplaceInstaller)
