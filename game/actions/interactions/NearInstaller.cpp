#include "game/actions/activities/IActivity.h"
#include "game/app/installers/ViewInstallers.h"

namespace markers {
class CardActivity;
}

namespace actions {

class NearPortal;

// What E does before it takes what lies under the cross.
class NearInstaller final : public app::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<NearPortal>().As<IInteractionActivity>();
        Bind<markers::CardActivity>().As<IInteractionActivity>();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::NearInstaller)
