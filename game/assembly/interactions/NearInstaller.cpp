#include "game/actions/activities/IActivity.h"
#include "game/ui/windows/ViewInstallers.h"

namespace markers {
class CardActivity;
class SignActivity;
}  // namespace markers

namespace actions {

class AtHisFeet;
class NearHeap;
class NearPortal;
class NearRock;
class NearStation;

// What the key E does besides taking the thing under the crosshair.
class NearInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<NearPortal>().As<IInteractionActivity>();
        Bind<markers::CardActivity>().As<IInteractionActivity>();
        Bind<markers::SignActivity>().As<IInteractionActivity>();
        Bind<AtHisFeet>().As<IInteractionActivity>();
        Bind<NearHeap>().As<IInteractionActivity>();
        Bind<NearRock>().As<IInteractionActivity>();
        Bind<NearStation>().As<IInteractionActivity>();
    }
};

}  // namespace actions

INSTALLER_OF("Game", actions::NearInstaller)
