#include "game/actions/activities/IActivity.h"
#include "game/ui/windows/ViewInstallers.h"

namespace markers {
class CardActivity;
class SignActivity;
}  // namespace markers

namespace actions {

class NearPortal;

// What the key E does besides taking the thing under the crosshair.
class NearInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<NearPortal>().As<IInteractionActivity>();
        Bind<markers::CardActivity>().As<IInteractionActivity>();
        Bind<markers::SignActivity>().As<IInteractionActivity>();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::NearInstaller)
